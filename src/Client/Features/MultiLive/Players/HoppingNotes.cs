namespace Velmo;

/// <summary>Three notes hop as long as somebody is waited for. All that are seen hop in step.</summary>
public sealed class HoppingNotes : Component
{
    private const float Height = 18, Behind = 0.13f, Turns = 0.9f;

    [Part] private readonly RectTransform[] notes = null!;

    protected override void OnUpdate()
    {
        for (int i = 0; i < notes.Length; i++)
        {
            double turn = Time.Now * Turns - i * Behind;
            float way = (float)(turn - Math.Floor(turn));
            notes[i].AnchoredPosition = new Vector2(notes[i].AnchoredPosition.X, way < 0.5f ? Height * MathF.Sin(way * 2 * MathF.PI) : 0);
        }
    }
}
