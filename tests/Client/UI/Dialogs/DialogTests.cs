/*
 * Opens dialogs through the screen manager and follows them from the first frame until they are
 * destroyed. Handlers for opening, closing and the buttons write into the shared list told, which
 * fixes the order as well as the number of calls. Open and closed states are reached through
 * animations, so the tests step some frames before they look or press. Dialogs stack up on a
 * layer, and DialogCount tells how many are left there.
 */
namespace Velmo.Client.Tests;

public class DialogTests : ScreenTest
{
    private readonly List<string> told = [];

    private int DialogCount => Manager.GetLayerObject(DisplayLayerType.Layer_Dialog)!.Children.Count;

    [Fact]
    public void A_dialog_opens_over_a_dark_picture_and_goes()
    {
        List<string> sounds = [];
        SilentSounds.Load();
        SoundManager.Instance.Asked += sounds.Add;
        Common1ButtonDialog dialog = Open(DialogSize.Small);
        RectTransform window = Window(dialog);
        UIPartsFillCover cover = dialog.GetComponentInChildren<UIPartsFillCover>()!;
        // The window has its final size at once but starts at scale zero; the opening sound is
        // asked for in the same call.
        Assert.Equal((new Vector2(1120, 462), Vector3.Zero), (window.Size, window.LocalScale));
        Assert.Equal(["SE_UI_DIALOG_OPEN"], sounds);

        // Two frames of 0.0125 s bring the cover to half its darkness. After eight more, 0.125 s
        // in all, the window is fully open.
        Step(2, 0.0125);
        Assert.Equal(0.5f, cover.FillColor.A, 0.001f);
        Step(8, 0.0125);
        Assert.Equal((Vector3.One, DialogState.Show), (window.LocalScale, dialog.CurrentState));

        CustomButton button = dialog.GetComponentInChildren<CustomButton>()!;
        // Two clicks and a Close ask three times for the end; one answer and one closing may come
        // of it.
        button.OnClick.Invoke();
        button.OnClick.Invoke();
        dialog.Close();
        // After 0.1125 s the dialog is still closing. Two frames later it is gone, and OnClose was
        // raised while the state was still PlayCloseAnimation.
        Step(9, 0.0125);
        Assert.Equal(["opened", "ok"], told);
        Step(2, 0.0125);
        Assert.Equal(["opened", "ok", "closed in PlayCloseAnimation"], told);
        Assert.Equal((true, 0), (dialog.IsDestroyed, DialogCount));
    }

    [Fact]
    public void Enter_answers_the_front_dialog_alone()
    {
        Common1ButtonDialog[] dialogs = [Open(DialogSize.Small), Open(DialogSize.Small)];
        Step(30);
        // The numbers are the dialogs left after each stroke: the second one, in front, goes
        // first, while dialogs[0] lives on. The key stays down for two frames, which must not
        // answer both.
        foreach (int expected in (int[])[1, 0])
        {
            Game.Devices.KeyDown(Key.Enter);
            Step(2);
            Game.Devices.KeyUp(Key.Enter);
            Step(30);
            Assert.Equal(expected, DialogCount);
            Assert.Equal(expected == 1, dialogs[0].IsAlive());
        }
    }

    /// <summary>
    /// The width is 1120 throughout; the size changes the height alone.
    /// </summary>
    [Theory]
    [InlineData(DialogSize.Small, 462)]
    [InlineData(DialogSize.Medium, 640)]
    [InlineData(DialogSize.Large, 720)]
    [InlineData(DialogSize.Manual, 462)]
    public void Windows_have_three_sizes_besides_their_own(DialogSize size, float height) =>
        Assert.Equal(new Vector2(1120, height), Window(Open(size)).Size);

    [Fact]
    public void A_dialog_closed_while_it_opens_turns_round()
    {
        Common1ButtonDialog dialog = Open(DialogSize.Small);
        // Four frames are too few to finish opening. "opened" is therefore missing from the list,
        // yet the closing is told once.
        Step(4);
        dialog.Close();
        Step(12);
        Assert.Equal(["closed in PlayCloseAnimation"], told);
        Assert.True(dialog.IsDestroyed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_error_keeps_no_dialog_on_the_screen(bool inClick)
    {
        // With true the click handler throws, with false the one for closing. Either way the
        // dialog must go, and one error is reported.
        Common1ButtonDialog dialog = Manager.Show1ButtonDialog<Common1ButtonDialog>(() => Fail(inClick))!;
        dialog.OnClose += () => Fail(!inClick);
        Step(10);
        dialog.OnClickOK();
        Step(10);
        Assert.Equal(0, DialogCount);
        Assert.Contains("wrong", Assert.Single(TakeErrors()));

        static void Fail(bool now)
        {
            if (now) throw new InvalidOperationException("wrong");
        }
    }

    [Fact]
    public void A_dialog_over_a_locked_screen_can_be_used()
    {
        Manager.DisableTapScreen(this);
        Manager.Show1ButtonDialog<Common1ButtonDialog>(() => told.Add("ok"), DisplayLayerType.Layer_Overlay);
        // During the opening the lock still holds; once the dialog is open, taps are let through
        // again.
        Assert.False(CanTap);
        Step(10);
        Assert.True(CanTap);
        // The screen is locked anew, but Escape still reaches the dialog and presses its single
        // button.
        Manager.DisableTapScreen(this);
        Press(Key.Escape);
        Assert.Equal(["ok"], told);
    }

    [Theory]
    [InlineData(Key.Escape, "cancel, ok, ok")]
    [InlineData(Key.Enter, "ok, ok, ok")]
    public void Escape_is_the_way_out_and_Enter_the_way_on(Key key, string answers)
    {
        // The last one shown lies in front and is answered first. Escape takes its cancel button;
        // the two beneath have nothing but OK, so Escape gives "ok" there.
        Manager.Show1ButtonDialog<Common1ButtonDialog>(() => told.Add("ok"));
        Manager.Show1ButtonDialog<Common1ButtonDialog>(() => told.Add("ok"));
        Manager.Show2ButtonDialog<Common2ButtonDialog>(() => told.Add("ok"), () => told.Add("cancel"));
        for (int i = 1; i <= 3; i++)
        {
            Press(key);
            Step(2); // The ring of the keys taps as a finger does.
            // Each stroke may answer one dialog, so after stroke i there are i answers.
            Assert.Equal(i, told.Count);
        }

        Assert.Equal(answers, string.Join(", ", told));
    }

    [Fact]
    public void No_key_leads_out_where_something_would_be_lost()
    {
        // LeaveByClickAlone takes the cancel button away from Escape, so the list stays empty.
        Manager.Show2ButtonDialog<Common2ButtonDialog>(null, () => told.Add("cancel"))!.LeaveByClickAlone();
        Press(Key.Escape);
        Assert.Empty(told);
    }

    [Fact]
    public void Without_a_template_there_is_no_dialog()
    {
        Assert.Null(Manager.Show1ButtonDialog<DialogBase>((DialogType)(-1), null));
        // Here the template exists but holds another type of dialog. That too gives null, and no
        // half-made dialog stays on the layer.
        Assert.Null(Manager.Show1ButtonDialog<Common2ButtonDialog>(DialogType.Common1ButtonDialog, null));
        Assert.Equal(0, DialogCount);
    }

    [Fact]
    public void Keys_take_the_place_of_the_templates_texts()
    {
        // Each line holds a key and its text, parted by a comma. ForceInit has to follow, so that
        // the new lines are read.
        GameContext.BuiltInTexts = _ => ["WORD_ERROR,Error\nWORD_CLOSE,Close\nWORD_OK,OK"];
        WordingManager.ForceInit();
        Common2ButtonDialog dialog = Manager.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_ERROR", "WORD_CLOSE", "", "WORD_CLOSE", null, null, DialogSize.Small)!;
        Step();
        string[] texts = [.. dialog.GetComponentsInChildren<CustomText>().Select(it => it.Content)];
        // No argument names WORD_OK: the empty third one leaves the template its own text. The
        // order is that of the children, not of the arguments.
        Assert.Equal(["Error", "Close", "Close", "OK"], texts);
    }

    /// <summary>
    /// Two types lead to the panel for use. An unknown type falls back to the plain panel like a
    /// material.
    /// </summary>
    [Theory]
    [InlineData("boost_item", "useItemPanel")]
    [InlineData("practice_ticket", "useItemPanel")]
    [InlineData("material", "itemPanel")]
    [InlineData("unheard_of", "itemPanel")]
    public void Things_to_use_have_a_panel_of_their_own(string type, string panel)
    {
        ItemDetailDialog dialog = Manager.Show1ButtonDialog<ItemDetailDialog>()!;
        dialog.Setup(new UserResource(1, type, 0, 1), "what it does");
        Text text = Assert.Single(dialog.GetComponentsInChildren<Text>(), it => it.Name == "text");
        // The name of the parent shows which panel received the description.
        Assert.Equal((panel, "what it does"), (text.SceneObject.Parent!.Name, text.Content));
        TakeErrors(); // Some have no picture here.
    }

    [Fact]
    public void Progress_is_told_in_numbers_and_as_a_bar()
    {
        var dialog = Manager.Show1ButtonDialog<ProgressReleaseConditionsDialog>()!;
        dialog.Setup("Clear ten songs", 3, 10);
        // 3 of 10 fills the gauge to 0.3.
        Assert.Equal(0.3f, dialog.GetComponentInChildren<UIPartsGauge>()!.FillAmount);
        Assert.Contains(dialog.GetComponentsInChildren<Text>(), it => it.Content == "3/10");
    }

    [Fact]
    public void The_cover_follows_the_window()
    {
        Game.Display.SetSize(1440, 1080);
        Step();
        UIPartsFillCover cover = Open(DialogSize.Small).GetComponentInChildren<UIPartsFillCover>()!;
        Step(10);
        // On a narrow window the content keeps a width of 1920 and grows in height: 1920 * 1080 /
        // 1440 = 1440. On the wide one below, the height stays 1080 and the width grows to 2400.
        Assert.Equal(new Vector2(1920, 1440), Manager.ContentSize);
        List<ScreenSize> told = [];
        // Added after the first change of size, so that the second alone is told.
        Manager.OnChangeScreenSize += told.Add;
        Game.Display.SetSize(2400, 1080);
        Step();
        Assert.Equal([new ScreenSize(2400, 1080)], told);
        Assert.Equal(new Vector2(2400, 1080), Manager.ContentSize);
        Vector2 covered = cover.GetComponentInChildren<CustomImage>()!.RectTransform.Size;
        // The cover was made for a content 1920 wide and has to grow with the window while it is
        // open.
        Assert.True(covered is { X: >= 2400, Y: >= 1080 });
    }

    private void Press(Key key)
    {
        // Gives dialogs time to finish opening or closing before the key goes down.
        Step(40);
        Game.Devices.KeyDown(key);
        Step(2);
        Game.Devices.KeyUp(key);
    }

    /// <summary>
    /// Relies on a child called windowObject; without it the access fails.
    /// </summary>
    private static RectTransform Window(DialogBase dialog) => (RectTransform)dialog.SceneObject.FindByPath("windowObject")!.Transform;

    private Common1ButtonDialog Open(DialogSize size)
    {
        Common1ButtonDialog dialog = Manager.Show1ButtonDialog<Common1ButtonDialog>(
            "", "", "", () => told.Add("ok"), size)!;
        // Added after the dialog is shown. That is early enough, since opening takes some frames;
        // a handler for something raised within the call itself would miss it.
        dialog.OnOpen += () => told.Add("opened");
        dialog.OnClose += () => told.Add($"closed in {dialog.CurrentState}");
        return dialog;
    }
}
