interface Size {
  width: number
  height: number
}

/** The largest part of a picture that has the proportions of `shape`. */
export const middleOf = (picture: Size, shape: Size): Size => ({
  width: Math.min(picture.width, (picture.height * shape.width) / shape.height),
  height: Math.min(picture.height, (picture.width * shape.height) / shape.width),
})
