namespace Velmo;

/// <summary>The word for the latest judgement. It pops up and is soon gone.</summary>
public sealed class JudgmentView : Component
{
    private const float ShowTime = 0.3f, PopSpeed = 20;

    private static readonly Dictionary<NoteResult, (string Word, Color Color)> Words = new()
    {
        [NoteResult.Miss] = ("Miss", Color.Parse("#8A8AA8")),
        [NoteResult.Bad] = ("Bad", Color.Parse("#6E6E92")),
        [NoteResult.Good] = ("Good", Color.Parse("#1F8ADB")),
        [NoteResult.Great] = ("Great", Color.Parse("#009C9C")),
        [NoteResult.Perfect] = ("Perfect", Color.Parse("#FF5599")),
        [NoteResult.JustPerfect] = ("Perfect", Color.Parse("#FF5599")),
    };

    [Part] private readonly Text word = null!;

    private float time;

    public string Word => word.Content;

    /// <summary>Results that are no judgement change nothing.</summary>
    public void Excute(NoteResult result)
    {
        if (!Words.TryGetValue(result, out (string Word, Color Color) shown)) return;
        word.Content = shown.Word;
        word.Color = shown.Color;
        word.Transform.LocalScale = Vector3.Zero;
        time = 0;
    }

    public void Clear()
    {
        time = float.MaxValue;
        word.Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnCreated()
    {
        string letters = string.Concat(Words.Values.Select(static shown => shown.Word));
        GameLoop.Current.Graphics.Glyphs.WarmUp(letters, word.Font, word.FontSize, hasEffects: true).Forget();
        foreach ((string shown, _) in Words.Values) Arrange(shown);
        word.Content = "";
        Clear();
    }

    /// <summary>The first time allocates. A rehearsal may judge several notes in a frame, which then shows the last word alone.</summary>
    private void Arrange(string shown)
    {
        word.Content = shown;
        _ = word.PreferredWidth;
    }

    protected override void OnUpdate()
    {
        float rest = 1 - Math.Clamp(PopSpeed * time, 0, 1);
        word.Transform.LocalScale = new Vector3(time > ShowTime ? 0 : 1 - rest * rest * rest);
        time += Time.DeltaTime;
    }
}
