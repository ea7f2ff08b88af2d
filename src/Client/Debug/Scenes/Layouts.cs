namespace Velmo;

/// <summary>A page that is never the same size for long, and a text that is being written: the layouts follow both.</summary>
[Scene("Rows, columns and grids that follow their page and their words")]
public sealed class Layouts : Component
{
    private const string Story =
        "The last ferry leaves at first light. 港の灯りをひとつずつかぞえながら、船はゆっくり岸をはなれる。 Nobody on board is asleep.";

    [Part] private readonly Box page = null!;
    [Part] private readonly Text words = null!;
    [Part] private readonly SceneObject tiles = null!;

    /// <summary>How many tiles the grid holds.</summary>
    public int Count { get; set; } = 12;

    protected override void OnFirstFrame()
    {
        for (int i = 0; i < Count; i++) Templates.Create("LayoutsTile", tiles);
        RectTransform place = page.RectTransform;
        Motion.To(() => place.Size, size => place.Size = size, new Vector2(1000, 980), 4).Loop(-1, LoopKind.ToAndFro);
    }

    protected override void OnUpdate()
    {
        int letters = (int)(Time.SinceSceneLoad * 30) % (Story.Length * 2);
        words.SetContent(Story.AsSpan(0, Math.Min(letters, Story.Length)));
    }
}
