package com.github.barteksc.pdfviewer;

import android.os.ConditionVariable;

/** Only this package can reach the thread that draws a paper's pages. */
public final class LastPage {
  private LastPage() {}

  /** Drops the pages that wait to be drawn, and returns once none is being drawn any more. */
  public static void await(PDFView paper) {
    RenderingHandler drawing = paper.renderingHandler;
    if (drawing == null) return;
    drawing.stop();
    drawing.removeMessages(RenderingHandler.MSG_RENDER_TASK);
    ConditionVariable isDone = new ConditionVariable();
    if (drawing.post(isDone::open)) isDone.block();
  }
}
