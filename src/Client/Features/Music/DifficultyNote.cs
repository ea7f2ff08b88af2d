/*
 * Draws one difficulty as a note head with its level, name and lock. OnCreated takes the colours
 * and the name from Difficulty, which must be set by then. Setup fills in level and lock and leads
 * Chosen to 0 or 1, and the setter of Chosen lays out the parts from that one number.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A difficulty of a song: its level in a note head, larger while it is the chosen one.</summary>
public sealed class DifficultyNote : Component
{
    private const float GrowTime = 0.2f, ChosenScale = 1.7f, ChosenNameScale = 1.3f, Width = 140, ChosenWidth = 224, NameY = -62, ChosenNameY = -103;

    private static readonly Vector2 LockPlace = new(44, 34), ChosenLockPlace = new(84, 58);

    [Part] private readonly Ellipse head = null!;
    [Part] private readonly CustomText levelText = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly SceneObject lockObject = null!;
    /// <summary>
    /// Below 0 until the first Setup, which jumps to its state; later ones move there from the
    /// current value.
    /// </summary>
    private float chosen = -1;

    public MusicDifficulty Difficulty { get; set; }

    private float Chosen
    {
        get => chosen;
        // Blends each measure between plain at 0 and chosen at 1: at 0.5 the head's scale is 1.35
        // and the width 182.
        set
        {
            chosen = value;
            head.Transform.LocalScale = new Vector3(new Vector2(float.Lerp(1, ChosenScale, value)), 1);
            head.RimWidth = 5 * value;
            nameText.Transform.LocalScale = new Vector3(new Vector2(float.Lerp(1, ChosenNameScale, value)), 1);
            nameText.RectTransform.AnchoredPosition = new Vector2(0, float.Lerp(NameY, ChosenNameY, value));
            ((RectTransform)lockObject.Transform).AnchoredPosition = Vector2.Lerp(LockPlace, ChosenLockPlace, value);
            ((RectTransform)Transform).Size = ((RectTransform)Transform).Size with { X = float.Lerp(Width, ChosenWidth, value) };
        }
    }

    /// <param name="playLevel">None is shown without a song.</param>
    public void Setup(int? playLevel, bool isChosen, bool isLocked = false)
    {
        levelText.Content = playLevel?.ToString(CultureInfo.InvariantCulture) ?? "";
        lockObject.SetActive(isLocked);
        // Ends a change that is still running, which would otherwise write Chosen against the new
        // one.
        Motion.KillAll(this);
        if (chosen < 0) Chosen = isChosen ? 1 : 0;
        else Motion.To(() => Chosen, value => Chosen = value, isChosen ? 1 : 0, GrowTime).With(Ease.OutCubic).Named(this).On(this);
    }

    protected override void OnCreated()
    {
        var colors = DifficultyColors.Of(Difficulty);
        head.Fill = new Gradient(Color.Lerp(colors.Plain, Color.White, 0.35f), colors.Plain, 156);
        levelText.OutlineColor = colors.Outline;
        nameText.OutlineColor = colors.Outline;
        nameText.Content = MusicUtility.GetDifficultyString(Difficulty);
    }
}
