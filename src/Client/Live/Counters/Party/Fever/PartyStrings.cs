using Velmo.Multiplay;

namespace Velmo;

/// <summary>The strings of all five players, up both edges of the floor and round the picture. They run in from below and then stand.</summary>
public sealed class PartyStrings : Renderer
{
    private const float Thickness = 0.083f, Core = 0.028f, Apart = 0.111f, Outside = 0.111f, From = -7.5f, To = 5.2f, RunSeconds = 0.35f;
    private const float FrameRim = 0.046f, FrameApart = 0.083f, FrameInside = 0.065f, Corner = 0.55f;

    /// <summary>The height at which a frame goes behind the floor, and something larger than any window.</summary>
    private const float Cut = 3.5f, Beyond = 100;

    /// <summary>Those of a plain fever.</summary>
    private const int GoldenStrings = 2;

    private double startedAt;

    /// <summary>A plain fever has golden strings; in a super fever they are those of the players.</summary>
    public bool IsSuper { get; set; } = true;

    /// <summary>Whether they run round the picture, in place of up the floor. Then one part of them lies behind the end of the floor, the other in front.</summary>
    public bool IsFrame { get; set; }

    public bool IsBehind { get; set; }

    protected override void OnEnabled() => startedAt = Time.Now;

    protected override void Draw(DrawList list, Camera camera)
    {
        float run = Math.Clamp((float)(Time.Now - startedAt) / RunSeconds, 0, 1), left = 1 - run;
        run = 1 - left * left;
        if (IsFrame) list.PushClip(new ClipArea(new Rect(-Beyond, IsBehind ? Cut : Cut - Beyond, 2 * Beyond, Beyond), Transform.WorldToLocal));
        for (int i = 0; i < (IsSuper ? MultiLiveMultiplayConst.MAX_PLAYER : GoldenStrings); i++)
        {
            Color color = IsSuper ? (Color)ColorUtility.GetMultiLivePlayerColor(i) : Color.Parse("#FFBB00");
            if (IsFrame) AddFrame(list, i, color.WithAlpha(run));
            else AddEdges(list, i, color, run);
        }

        if (IsFrame) list.PopClip();
    }

    private void AddEdges(DrawList list, int number, Color color, float run)
    {
        float outside = Outside + number * Apart, top = float.Lerp(From, To, run);
        for (int side = -1; side <= 1; side += 2)
        {
            ReadOnlySpan<Vector2> way = [FloorEdge.At(side, From, outside), FloorEdge.At(side, top, outside)];
            list.AddLine(way, Thickness, Transform.LocalToWorld, color);
            list.AddLine(way, Core, Transform.LocalToWorld, Color.White.WithAlpha(0.8f));
        }
    }

    private void AddFrame(DrawList list, int number, Color color)
    {
        float inside = FrameInside + number * FrameApart, height = 2 * LiveCorner.HalfHeight;
        Vector2 size = new Vector2(height * VelmoCameraAspect.CurrentAspect, height) - new Vector2(2 * inside);
        list.AddShape(Shape.Box(size, MathF.Max(0.1f, Corner - number * FrameApart)) with { Rim = FrameRim }, Transform.LocalToWorld, color);
    }
}
