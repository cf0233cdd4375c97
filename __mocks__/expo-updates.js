// As in a package without an update address.
module.exports = { isEnabled: false, latestContext: { isUpdatePending: false } }
