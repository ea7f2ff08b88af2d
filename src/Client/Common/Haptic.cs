namespace Kt.NativePlugin;

/// <summary>Taps that the hand feels. A desktop has nothing for them: whoever opens a device that has sets <see cref="Device"/>.</summary>
public static class Haptic
{
    public enum Tap
    {
        Light,
        Medium,
        Heavy,
        Selection,
    }

    public static Action<Tap>? Device { get; set; }

    public static void Light() => Device?.Invoke(Tap.Light);

    public static void Medium() => Device?.Invoke(Tap.Medium);

    public static void Heavy() => Device?.Invoke(Tap.Heavy);

    public static void Selection() => Device?.Invoke(Tap.Selection);
}
