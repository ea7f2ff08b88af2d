/*
 * Works the options dialog through its controls and checks what is shown, stored and heard. Open
 * shows the dialog on a page and lets it settle; the small helpers find number fields and toggle
 * groups by type or name. Settings are read back from storage, so a value counts only if it was
 * really kept.
 */
namespace Velmo.Client.Tests;

public sealed class OptionDialogTests : ScreenTest
{
    [Fact]
    public void Options_are_kept_within_their_bounds_and_read_back()
    {
        // Speed starts at its upper bound and lane transparency at its lower one, so that the
        // steps below run against both.
        LiveSettingData.Change(static settings => (settings.NoteSpeed, settings.Brightness, settings.LaneTransparent) = (12, 0.7f, 0));
        int applied = 0;
        OutGameController.OnApplyMenu += () => applied++;
        OptionDialog dialog = Open(OptionDialog.Page.Live);
        Assert.Equal(["12.0", "0", "70%", "0%"], Numbers(dialog).Select(static number => number.GetComponentsInChildren<CustomText>().Single(static text => text.Name == "valueText").Content));

        // In the order of the fields: 12 + 1 stays 12, 0 - 1 gives -1, 70 + 10 gives 80, and 0 -
        // 10 stays 0.
        foreach ((OptionNumber number, float step) in Numbers(dialog).Zip([1, -1, 10, -10f])) number.Add(step);
        Assert.Equal([12, -1, 80, 0], Numbers(dialog).Select(static number => number.Value));
        Tabs(dialog).SelectedIndex = (int)OptionDialog.Page.System;
        Assert.Equal([true, false], Group(dialog, "defaultMusic").IndexToggles.Select(static toggle => toggle.IsOn));
        Tabs(dialog).SelectedIndex = (int)OptionDialog.Page.Live;
        // The field already says 80, but changing pages stores nothing; that happens with OK.
        Assert.Equal(0.7f, LiveSettingData.LoadFromStorage().Brightness);

        dialog.OnClickOK();
        LiveSettingData kept = LiveSettingData.LoadFromStorage();
        // Percent are stored as a fraction, 80 as 0.8, and the menu was applied exactly once.
        Assert.Equal((12, -1, 0.8f, 0, 1), (kept.NoteSpeed, kept.TimingAdjustData, kept.Brightness, kept.LaneTransparent, applied));
    }

    [Fact]
    public void A_dragged_slider_sounds_once_when_it_rests()
    {
        SilentSounds.Load(SoundDefine.SE_VOLCHANGE_SE_UI);
        CustomSlider effects = Open(OptionDialog.Page.Volume).SceneObject.GetComponentsInChildren<CustomSlider>().Single(static slider => slider.Name == "systemSe");
        List<int> heard = [];
        // Shared by the loop and the handler, so the handler notes the frame in which the sound
        // was asked for.
        int frame = 0;
        SoundManager.Instance.Asked += name =>
        {
            if (name == SoundDefine.SE_VOLCHANGE_SE_UI) heard.Add(frame);
        };
        for (; frame < 60; frame++)
        {
            // The slider moves in frames 0 to 19, from 90 down to 71, and then rests. At 60 frames
            // a second 0.15 s are nine frames, so the sound is due in frame 28 or 29.
            if (frame < 20) effects.Value = 90 - frame;
            Step();
        }

        Assert.InRange(Assert.Single(heard), 19 + 9, 19 + 10); // 0.15 s after the last move.
    }

    private static List<OptionNumber> Numbers(OptionDialog dialog) => dialog.SceneObject.GetComponentsInChildren<OptionNumber>();

    private static CustomIndexToggleGroup Tabs(OptionDialog dialog) => Group(dialog, "tabGroup");

    private static CustomIndexToggleGroup Group(OptionDialog dialog, string name) =>
        dialog.SceneObject.GetComponentsInChildren<CustomIndexToggleGroup>().Single(group => group.Name == name);

    private OptionDialog Open(OptionDialog.Page page)
    {
        OptionDialog dialog = Manager.Show1ButtonDialog<OptionDialog>()!;
        dialog.Setup(page);
        Step(20);
        return dialog;
    }
}
