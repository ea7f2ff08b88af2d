/*
 * Lists the stages of a result page in rising order, from instantiated to ended.
 */
namespace Velmo;

public enum ScreenLiveResultState
{
    Instantiated = 0,
    Initialized = 1,
    PlayStartAnimation = 2,
    Show = 3,
    PlayEndAnimation = 4,
    Ended = 5,
}
