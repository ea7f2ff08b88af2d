namespace Kt;

public enum TweenState
{
    None = 0,
    Running = 1,
    Suspend = 2,
    Done = 3,
}
