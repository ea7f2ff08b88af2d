/*
 * Tells how far a Model2DLoaderBase has come; each new load returns to Loading.
 */
namespace Velmo;

public enum Model2DLoaderStatus
{
    Ready = 0,
    Loading = 1,
    Success = 2,
    Error = 3,
}
