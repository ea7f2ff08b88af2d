/*
 * Tells how far a load has come; unloading a bundle returns it to Ready.
 */
namespace Velmo;

public enum LoadState
{
    Ready = 0,
    Loading = 1,
    Done = 2,
    Error = 3,
}
