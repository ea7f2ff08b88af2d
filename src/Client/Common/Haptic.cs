namespace Kt.NativePlugin;

/// <summary>Taps that the hand feels. No device that the game runs on has them.</summary>
public static class Haptic
{
    public static void Light()
    {
    }

    public static void Medium()
    {
    }

    public static void Heavy()
    {
    }

    public static void Selection()
    {
    }
}
