/*
 * Throws ten thousand random actions at the manager and then checks that it can recover. Act picks
 * one action by number: navigation, holders, dialogs, touches, resizing or a change in how the
 * probes behave, with frames passing only now and then, so that actions overlap. Settle then ends
 * the faults, releases the holders and answers whatever still waits. After that no lock, dialog or
 * indicator may remain, and a real button must take a click. All chance comes from one seeded
 * source, so the order of draws is part of the test.
 */
namespace Velmo.Client.Tests;

/// <summary>Whatever the player, the network and faulty screens do at once, everything comes to rest and can be used.</summary>
public class StormTests : ScreenTest
{
    private static readonly MenuScreenType[] Main = [MenuScreenType.Home, MenuScreenType.LiveTop, MenuScreenType.Present, MenuScreenType.Mission, MenuScreenType.Stamp];
    /// <summary>
    /// Mission is in both lists, so it can be added or removed on the side while the navigation
    /// uses it.
    /// </summary>
    private static readonly MenuScreenType[] Beside = [MenuScreenType.Slide, MenuScreenType.Scenario, MenuScreenType.Mission, MenuScreenType.BeltBackground];
    /// <summary>
    /// The empty entries make three draws in ten switch failures off.
    /// </summary>
    private static readonly string[] Failures =
        ["", "", "", "OnBoot", "OnInitComponent", "OnScreenStart", "OnFinishStartAnimation", "OnWillExit", "OnExitStart", "OnExited"];

    private readonly object[] holders = [new(), new(), new()];
    /// <summary>
    /// Set at the start of the test from its seed, before the first draw.
    /// </summary>
    private RandomNumbers random = null!;

    [Theory]
    [InlineData(1)]
    public void After_ten_thousand_steps_all_is_well(long seed)
    {
        random = new RandomNumbers(seed);
        PretendPlayer.Enter();
        Manager.AddScreen(MenuScreenType.Header);
        Manager.AddScreen(MenuScreenType.TouchEffect);
        for (int step = 0; step < 10_000; step++)
        {
            // The upper bound is exclusive, so 0 to 17 match the cases of Act; a new case needs a
            // higher bound here. Only about one action in three is followed by frames, between one
            // and eleven.
            Act(random.Range(0, 18));
            if (random.Range(0, 3) == 0) Step(random.Range(1, 12));
        }

        Settle();
        // Two kinds of error are expected: those thrown on purpose by probes and dialog callbacks,
        // which share the words "fails in", and the refusal to change to the current screen.
        Assert.DoesNotContain(TakeErrors(), static error => !error.Contains("fails in") && !error.Contains("Same Screen"));
        // Makes sure that the storm really moved screens, since a manager that had got stuck early
        // could pass the other checks.
        Assert.True(ProbeScreen.Hooks.Count > 3000, "The storm was a breeze");
        Assert.False(Manager.IsUILayerWorking);
        Assert.False(Manager.IsActiveScreen(MenuScreenType.Loading) || Manager.IsActiveScreen(MenuScreenType.NetworkIndicator));
        Assert.Equal(0, Manager.GetLoadingScreenHoldingCount());
        foreach (DisplayLayerType layer in new[] { DisplayLayerType.Layer_Dialog, DisplayLayerType.Layer_Overlay })
            Assert.Empty(Manager.GetLayerObject(layer)!.Children);
        Assert.Empty(Manager.GetComponentsInChildren<UIPartsFillCover>());
        // Only the last holder opens the canvas.
        Manager.DisableTapScreen(this);
        // The hold has to be taken first: a release by somebody who holds nothing opens the canvas
        // for all and would hide a hold left over from the storm.
        Manager.EnableTapScreen(this);
        Assert.True(CanTap);
        AssertButtonWorks();
    }

    private void Act(int what)
    {
        // Drawn for every action, even those that need no holder. Moving or adding a draw changes
        // everything that follows for the same seed.
        object holder = holders[random.Range(0, holders.Length)];
        switch (what)
        {
            case 0: Manager.ChangeUIScreen(Next(Main), Chance(), Chance(), Chance()); break;
            case 1: Manager.PushUIScreen(Next(Main), Chance()); break;
            case 2: Manager.BackUIScreen(Chance()); break;
            case 3: Manager.AddScreen(Next(Beside)); break;
            case 4: Manager.RemoveScreen(Next(Chance() ? Beside : Main)); break;
            case 5: Manager.ShowLoadingScreen(holder); break;
            case 6: Manager.ReleaseLoadingScreen(holder); break;
            case 7: Manager.ShowNetworkIndicatorScreen(holder); break;
            case 8: Manager.ReleaseNetworkIndicatorScreen(holder); break;
            case 9: OpenDialog(); break;
            case 10: CloseDialogs(); break;
            case 11: Touch(); break;
            case 12: Game.Display.SetSize(random.Range(1000, 3000), 1080); break;
            case 13: ProbeScreen.Failing = Next(Failures); break;
            case 14: AnswerAll(); break;
            case 15: Behave(); break;
            case 16: Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common); break;
            case 17: Manager.HideBackground(); break;
        }
    }

    /// <summary>Screens that boot, answer or leave when they please.</summary>
    private void Behave()
    {
        foreach (ProbeScreen screen in Manager.GetComponentsInChildren<ProbeScreen>(includeInactive: true))
        {
            screen.BootsLater = random.Range(0, 4) == 0;
            // The value 1 comes up four times in six, 0 and 2 once each.
            screen.Answer = (ScreenLayer.WillExitBehaviourStatus)Next([0, 1, 1, 1, 1, 2]);
        }
    }

    private void AnswerAll()
    {
        foreach (ProbeScreen screen in Manager.GetComponentsInChildren<ProbeScreen>())
        {
            // Reports a boot whether or not the screen is waiting for one, so the manager also
            // meets reports that come at the wrong time.
            screen.Boot();
            if (screen.WillExitBehaviour == ScreenLayer.WillExitBehaviourStatus.None) screen.AnswerWith(ScreenLayer.WillExitBehaviourStatus.OK);
            // The state is read after the answer, so a screen that the answer has just sent into
            // Exiting is released in the same pass.
            if (screen.ScreenLayerState == ScreenLayer.State.Exiting) screen.LeaveNow();
        }
    }

    private void OpenDialog()
    {
        DisplayLayerType layer = Chance() ? DisplayLayerType.Layer_Dialog : DisplayLayerType.Layer_Overlay;
        if (Chance())
        {
            Manager.Show1ButtonDialog<Common1ButtonDialog>(Fail, layer);
            return;
        }

        ChainDialogPlayer chain = Manager.CreateChainDialogPlayer();
        for (int i = 0; i < 3; i++) chain.Chain2ButtonDialog<Common2ButtonDialog>(Fail, null, layer);
        chain.Play(_ => Chance(), null);
    }

    private void Fail()
    {
        // One callback in ten throws, which must not keep its dialog from going away.
        if (random.Range(0, 10) == 0) throw new InvalidOperationException("The callback fails in the dialog");
    }

    private void CloseDialogs()
    {
        foreach (DialogBase dialog in Manager.GetComponentsInChildren<DialogBase>())
        {
            // Dialogs may be closed while they still open, but one that is already closing is left
            // alone.
            if (dialog.CurrentState is not (DialogState.Show or DialogState.PlayOpenAnimation)) continue;
            if (dialog is Common2ButtonDialog two && Chance()) two.OnClickCancel();
            else if (dialog is Common1ButtonDialog one && Chance()) one.OnClickOK();
            else dialog.Close();
        }
    }

    private void Touch()
    {
        var place = new Vector2(random.Range(0, Engine.Screen.Width), random.Range(0, Engine.Screen.Height));
        if (Chance()) Game.Devices.Press(place);
        else Game.Devices.Release();
    }

    /// <summary>
    /// Faults end first, so that nothing new goes wrong while the rest is cleared. The size returns
    /// to 1920 × 1080 because the later click relies on fixed places.
    /// </summary>
    private void Settle()
    {
        ProbeScreen.Failing = "";
        Game.Devices.Release();
        Game.Display.SetSize(1920, 1080);
        foreach (object holder in holders)
        {
            Manager.ReleaseLoadingScreen(holder);
            Manager.ReleaseNetworkIndicatorScreen(holder);
        }

        // One pass is not enough, as an answer can let the next screen or dialog come forward.
        // Each round therefore resets the probes, inactive ones too, answers again and gives ten
        // frames, 2000 in all.
        for (int round = 0; round < 200; round++)
        {
            foreach (ProbeScreen screen in Manager.GetComponentsInChildren<ProbeScreen>(includeInactive: true))
                (screen.BootsLater, screen.Answer) = (false, ScreenLayer.WillExitBehaviourStatus.OK);
            AnswerAll();
            foreach (DialogBase dialog in Manager.GetComponentsInChildren<DialogBase>())
                if (dialog.CurrentState == DialogState.Show) dialog.Close();
            Step(10);
        }
    }

    private void AssertButtonWorks()
    {
        int clicks = 0;
        Manager.Show1ButtonDialog<Common1ButtonDialog>(() => clicks++);
        Step(30);
        // The place works out to 960, 405, which is on the dialog's button at this canvas size.
        // Thirty frames have let the dialog open before the press.
        Game.Devices.Press(new Vector2(960, 540 - 231 + 44 + 52));
        Step(3);
        Game.Devices.Release();
        Step(3);
        Assert.Equal((1, true), (clicks, CanTap));
    }

    private bool Chance() => random.Range(0, 2) == 0;

    private T Next<T>(T[] from) => from[random.Range(0, from.Length)];
}
