namespace Velmo;

/// <summary>The sea of lights. Each of them changes for itself, some a little later.</summary>
public sealed partial class FarAvatarGroup
{
    private const int ColorSeed = 0;

    private readonly (double Time, Color Color)[] lateColors = new (double, Color)[CloneModelCount];
    private readonly (float Share, float Slowness)[] chances = DrawChances();
    private readonly Color[] ownColors = new Color[CloneModelCount];
    private double nextColor = double.PositiveInfinity;

    /// <summary>A part of all: everybody keeps the number that they drew first, so that two parts beside each other never meet.</summary>
    /// <param name="offset">The slowest need so many seconds.</param>
    /// <param name="late">Seconds since they should have begun.</param>
    public void ChangePenlightColor(PenlightColorData colorData, float start, float end, float offset, float late = 0)
    {
        Color color = colorData.Off ? Color.Black : colorData.MasterPenlightColor.Color;
        for (int i = 0; i < CloneModelCount; i++)
        {
            (float share, float slowness) = chances[i];
            if (share < start || share > end) continue;
            double time = now - late + slowness * offset;
            lateColors[i] = (time, color);
            nextColor = Math.Min(nextColor, time);
        }

        ChangeLateColors();
    }

    /// <summary>Everybody stands still, with the lights that they came with.</summary>
    /// <param name="late">Seconds since then.</param>
    public void Refresh(float late)
    {
        foreach (FarBaseAvatar avatar in baseAvatars) avatar.PlayIdle(late);
        Array.Clear(lateColors);
        nextColor = double.PositiveInfinity;
        for (int i = 0; i < CloneModelCount; i++) audience.Change(i, audience.People[i] with { Left = ownColors[i], Right = ownColors[i] });
    }

    private static (float Share, float Slowness)[] DrawChances()
    {
        var random = new RandomNumbers(ColorSeed);
        var drawn = new (float, float)[CloneModelCount];
        for (int i = 0; i < drawn.Length; i++) drawn[i] = (random.Range(0f, 1), random.Range(0f, 1));
        return drawn;
    }

    private void ChangeLateColors()
    {
        if (now < nextColor) return;
        nextColor = double.PositiveInfinity;
        for (int i = 0; i < CloneModelCount; i++)
        {
            (double time, Color color) = lateColors[i];
            if (time == 0) continue;
            if (time > now)
            {
                nextColor = Math.Min(nextColor, time);
                continue;
            }

            lateColors[i] = default;
            audience.Change(i, audience.People[i] with { Left = color, Right = color });
        }
    }
}
