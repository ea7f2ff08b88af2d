/*
 * Lets the player step the note speed up or down and try it in a preview before it is stored. Each
 * button goes through OnChangeValue, which clamps the speed and passes it to the text, the preview
 * and the display time. Only OnClickOK writes it to LiveSettingData.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Sets how fast notes come, and shows it.</summary>
public sealed class LiveNoteSpeedDialog : Common2ButtonDialog
{
    private const float SmallStep = 0.1f, LargeStep = 1;

    [Part] private readonly Text noteSpeedText = null!;
    [Part] private readonly CustomText wayText = null!;
    [Part] private readonly CustomButton noteSpeedDownS = null!;
    [Part] private readonly CustomButton noteSpeedDownL = null!;
    [Part] private readonly CustomButton noteSpeedUpS = null!;
    [Part] private readonly CustomButton noteSpeedUpL = null!;
    [Part] private readonly CustomToggle skipCheck = null!;
    [Part] private readonly LiveNotesPreview preview = null!;
    private float noteSpeed;

    public void Setup()
    {
        noteSpeedDownS.OnClick.Add(() => OnChangeValue(-SmallStep));
        noteSpeedDownL.OnClick.Add(() => OnChangeValue(-LargeStep));
        noteSpeedUpS.OnClick.Add(() => OnChangeValue(SmallStep));
        noteSpeedUpL.OnClick.Add(() => OnChangeValue(LargeStep));
        // The field is still 0, so the stored speed, given as a change, becomes the speed itself.
        // Setup must therefore run once per dialog.
        OnChangeValue(LiveSettingData.LoadFromStorage().NoteSpeed);
        skipCheck.IsOn = false;
        // The preview has its speed already, but moves nothing until this creates its note.
        preview.Setup();
    }

    public override void OnClickOK()
    {
        if (skipCheck.IsOn) ApplicationLocalSettings.Change(static settings => settings.SkipNoteSpeedDialog = false); // It says whether the dialog is shown.
        LiveSettingData.Change(settings => settings.NoteSpeed = noteSpeed);
        base.OnClickOK();
    }

    private void OnChangeValue(float changeSpeed)
    {
        // A large step that would pass a bound stops at the bound.
        noteSpeed = Math.Clamp(noteSpeed + changeSpeed, LiveConfig.MinNoteSpeed, LiveConfig.MaxNoteSpeed);
        noteSpeedText.Content = noteSpeed.ToString("0.0", CultureInfo.InvariantCulture);
        preview.NoteSpeed = noteSpeed;
        float way = LiveConfig.GetNoteDisplayOffsetTime(noteSpeed);
        wayText.SetWordingText("MSG_NOTE_WAY", way.ToString("0.0", CultureInfo.InvariantCulture));
    }
}
