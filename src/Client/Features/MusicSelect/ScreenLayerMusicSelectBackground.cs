/*
 * Shows the jacket and one base colour behind the song choice. A colour change, whether it comes
 * by difficulty or directly, ends in Paint, which derives the shades of the ground, fader and
 * gradient from that one colour. Paint also records it in a field, from which the next change
 * starts.
 */
namespace Velmo;

/// <summary>What lies behind a music select and the screens after it: the song's jacket gives the light, the difficulty gives the colour.</summary>
public sealed class ScreenLayerMusicSelectBackground : ScreenLayer
{
    private const float ColorTime = 0.2f;

    [Part] private readonly Box ground = null!;
    [Part] private readonly UIPartsBlurMusicJacket jacket = null!;
    [Part] private readonly CrossFader fader = null!;
    [Part] private readonly Box difficultyImage = null!;
    private Color shown;

    /// <summary>Without a jacket there is the colour alone.</summary>
    public bool VisibleJacket { set => jacket.SceneObject.SetActive(value); }

    public void ChangeJacket(MasterMusic masterMusic) => jacket.Change(masterMusic);

    public void ChangeDifficulty(MusicDifficulty difficultyType) => ChangeColor(DifficultyColors.Of(difficultyType).Plain);

    public void ChangeColor(Color wanted)
    {
        // Taken from what is painted now, not from the last target, so a change in the middle of a
        // fade goes on from the blended colour without a jump. The running motion is then stopped,
        // or both would paint in turn.
        Color before = shown;
        Motion.KillAll(this);
        // A default value means that nothing has been painted yet, so the first colour appears at
        // once.
        if (before == default) Paint(wanted);
        else Motion.To(static () => 0f, way => Paint(Color.Lerp(before, wanted, way)), 1, ColorTime).With(Ease.Linear).Named(this).On(this);
    }

    protected override void OnExited() => jacket.Release();

    private void Paint(Color difficulty)
    {
        // Runs for each step of a fade, which keeps this field equal to the colour on screen.
        shown = difficulty;
        var colors = new DifficultyColors(difficulty);
        ground.Fill = colors.Middle;
        fader.Material.Values.Set("_Dark", colors.Dark);
        fader.Material.Values.Set("_Middle", colors.Middle);
        fader.Material.Values.Set("_Light", colors.Light);
        difficultyImage.Fill = new Gradient(colors.Middle.WithAlpha(0.1f), colors.Middle.WithAlpha(0.6f), 90);
    }
}
