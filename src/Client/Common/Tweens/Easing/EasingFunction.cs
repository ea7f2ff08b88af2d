namespace Kt.Easing;

public enum EasingFunction
{
    Liner = 0,
    Sign = 1,
    Quad = 2,
    Cubic = 3,
    Quart = 4,
    Quint = 5,
}
