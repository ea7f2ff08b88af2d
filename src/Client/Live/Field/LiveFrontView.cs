/*
 * Carries the events of a live over to field, picture and black cover. Note calls go straight to
 * the field, while light changes run through tweens whose callbacks write the value. Setup comes
 * first, since it stores the controller that OnLoad, OnUpdate and SetBackgroundLight read, and it
 * leaves all dark under a full cover. MusicStart then lifts the cover and RhythmGameStart brings
 * in the field.
 */
namespace Velmo;

/// <summary>What is in front in a live: the field, and the picture behind it. What stands around the notes is a view of its own.</summary>
public sealed class LiveFrontView : LiveViewBase
{
    private const float FadeInTime = 2, FadeOutTime = 1, DarkenTime = 0.5f, BackgroundDelay = 0.1f, FeverFadeTime = 0.3f;

    [Part] private readonly LiveField field = null!;
    [Part] private readonly Box fade = null!;
    [Part] private readonly RawImage background = null!;

    private readonly TweenFloat fadeIn;
    private readonly TweenFloat fadeOut;
    private readonly TweenFloat brighten;
    private readonly TweenFloat darken;
    private readonly TweenFloat heat;
    private BaseLiveController baseController = null!;

    public LiveFrontView()
    {
        // The callbacks reach the field through this object when they run, since the parts are
        // still null while the constructor does.
        fadeIn = new TweenFloat(0, 1, FadeInTime, alpha => field.SetFade(alpha));
        brighten = new TweenFloat(0, 1, FadeInTime, SetBackgroundLight);
        darken = new TweenFloat(1, 0, DarkenTime, SetBackgroundLight);
        // Both ends are 0 only until HeatTo sets them before each start.
        heat = new TweenFloat(0, 0, FeverFadeTime, part => field.SetFever(part));
        fadeOut = new TweenFloat(0, 1, FadeOutTime, ShowFade);
    }

    public override void Setup(BaseLiveController baseController)
    {
        // Stored before the rest because SetBackgroundLight below already reads its brightness.
        this.baseController = baseController;
        field.Setup(baseController.Settings);
        field.SetFade(0);
        background.Texture = baseController.BackgroundTexture;
        SetBackgroundLight(0);
        ShowFade(1);
    }

    public override void OnLoad() => field.CreateNotes(baseController.Settings, baseController.MusicScore.NoteArray);

    public override void MusicStart(float time)
    {
        // A darkening left over from Retry would go on writing the light that the next line sets
        // to 0.
        darken.Kill();
        SetBackgroundLight(0);
        fade.SceneObject.SetActive(false);
        SystemUtility.DelayCall(this, () => brighten.Start(), BackgroundDelay);
    }

    public override void RhythmGameStart() => fadeIn.Start();

    /// <summary>
    /// Takes the filler off the song time, so 12.5 s with a filler of 9 s is 3.5 s in the chart;
    /// without music data nothing is taken off.
    /// </summary>
    public override void OnUpdate(float time) => field.MoveNotes(time - (baseController.BootData.MusicData?.Music?.fillerSec ?? 0));

    /// <summary>The field is gone at once, and the picture grows dark until the song begins anew.</summary>
    public override void Retry()
    {
        fadeIn.Kill();
        brighten.Kill();
        heat.Kill();
        // HeatTo starts from this value, so a leftover would make the next fever begin half lit.
        heat.value = 0;
        field.Clear();
        field.SetFade(0);
        field.SetFever(0);
        darken.Start();
    }

    public override void Result(LiveResult result) => field.EndHolds();

    public override void Finish() => fadeOut.Start();

    public override void SpawnNote(INote note) => field.SpawnNote(note);

    public override void UnspawnNote(INote note) => field.UnspawnNote(note);

    public override void JudgmentNote(INote note) => field.JudgmentNote(note);

    public override void Unpicked(int lane, Touch touch) => field.Unpicked(lane, touch);

    /// <summary>The lanes glow like gold.</summary>
    public override void StartMultiLiveFeverMode(FeverMode mode)
    {
        if (mode != FeverMode.None) HeatTo(1);
    }

    public override void EndMultiLiveFeverMode() => HeatTo(0);

    protected override void OnDestroyed()
    {
        // The callbacks write to the field, the picture and the cover, so no tween may outlive
        // this view.
        heat.Kill();
        fadeIn.Kill();
        fadeOut.Kill();
        brighten.Kill();
        darken.Kill();
    }

    /// <summary>
    /// Starts from the present glow, not from an end: a fever that stops at 0.4 falls from 0.4 to 0
    /// without a jump.
    /// </summary>
    private void HeatTo(float part)
    {
        (heat.from, heat.to) = (heat.value, part);
        heat.Start();
    }

    private void ShowFade(float alpha)
    {
        // MusicStart switches the cover off, so the fade at the end has to switch it on again.
        fade.SceneObject.SetActive(true);
        fade.Fill = Color.Black.WithAlpha(alpha);
    }

    private void SetBackgroundLight(float part)
    {
        float light = part * baseController.Settings.Brightness;
        background.Color = new Color(light, light, light);
    }
}
