namespace Velmo.IllustViewer;

/// <summary>How large drawings are seen, whatever the shape of the window.</summary>
internal static class DrawingSizes
{
    /// <summary>The window for which drawings are made.</summary>
    public static readonly Vector2 Develop = new(1920, 1080);

    /// <summary>The largest drawings that the game shows.</summary>
    public static readonly Vector2 Maximum = new(2338, 1440);

    private const float Epsilon = 1e-5f;

    public static Vector2 SizeOf(Vector2 texture, DisplayMode mode) =>
        mode == DisplayMode.Card ? Maximum * UIUtility.GetHoldedAspectScaleSize(Maximum, texture) : texture;

    /// <summary>The largest frame of this shape.</summary>
    public static Vector2 MaskOf(Vector2 content, Vector2 shape) => content * UIUtility.GetHoldedAspectScaleSize(content, shape);

    /// <summary>By how much a drawing grows or shrinks to look as it would in a window of this shape.</summary>
    public static float ScaleOf(Vector2 content, Vector2 shape)
    {
        Vector2 frame = UIUtility.GetHoldedAspectScaleSize(content, shape), develop = UIUtility.GetHoldedAspectScaleSize(Develop, shape);
        if (!float.IsFinite(frame.X) || !float.IsFinite(frame.Y))
        {
            LogUtility.LogError("想定していないロジックに到達");
            return 0;
        }

        bool isSame = MathF.Abs(frame.X - frame.Y) < Epsilon, isNarrower = frame.Y > frame.X;
        float toMaximum = content.Y * frame.Y / Maximum.Y;
        if (content.Y > Develop.Y)
            return isSame ? toMaximum : isNarrower ? frame.X : develop.X < develop.Y ? frame.Y : develop.X > develop.Y ? develop.Y : 1;
        if (isSame) return 1;
        if (!isNarrower) return frame.Y;
        return content.X > Develop.X && develop.X >= develop.Y ? 1 : toMaximum;
    }
}
