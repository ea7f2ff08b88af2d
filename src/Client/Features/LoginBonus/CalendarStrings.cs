/*
 * Swings the strings by rewriting their points in each late update. Pluck only notes where and
 * when the strike fell, and OnLateUpdate works out the swing from the time since then. After two
 * seconds the strings are laid flat and the updates rest until the next Pluck.
 */
namespace Velmo;

/// <summary>Five strings across a calendar. They swing most where one was struck.</summary>
public sealed class CalendarStrings : Component
{
    private const int PieceCount = 48;
    private const float PluckHeight = 34, PluckSpeed = 40, PluckDecay = 4.5f, PluckWidth = 190;

    [Part] private readonly Line[] strings = null!;
    private double lastPluck = -1000;
    private float pluckedAt;
    private bool isStill;

    public RectTransform RectTransform => (RectTransform)Transform;

    public void Pluck(RectTransform at)
    {
        pluckedAt = Transform.InverseTransformPoint(at.TransformPoint(default)).X;
        lastPluck = Time.Now;
        isStill = false;
    }

    protected override void OnCreated()
    {
        foreach (Line line in strings) line.PointCount = PieceCount + 1;
    }

    protected override void OnLateUpdate()
    {
        if (isStill) return;
        var sincePluck = (float)(Time.Now - lastPluck);
        // Set before the drawing, so the pass that crosses two seconds still runs, with no swing,
        // and leaves the lines straight.
        isStill = sincePluck > 2;
        float swing = isStill ? 0 : PluckHeight * MathF.Exp(-sincePluck * PluckDecay);
        Rect rect = RectTransform.Rect;
        for (int i = 0; i < strings.Length; i++)
        {
            float y = float.Lerp(rect.Min.Y, rect.Max.Y, i / 4f), own = swing * MathF.Cos(sincePluck * PluckSpeed + i * 0.9f);
            for (int k = 0; k <= PieceCount; k++)
            {
                // At one PluckWidth from the strike, 190 units, the factor exp(-1) leaves about 37
                // percent of the swing.
                float x = float.Lerp(rect.Min.X, rect.Max.X, (float)k / PieceCount), away = (x - pluckedAt) / PluckWidth;
                strings[i].SetPoint(k, new Vector2(x, y + own * MathF.Exp(-away * away)));
            }
        }
    }
}
