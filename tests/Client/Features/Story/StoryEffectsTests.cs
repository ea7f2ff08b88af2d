using Effect = Velmo.ScenarioSnippetSpecialEffect.SpecialEffectType;

namespace Velmo.Client.Tests;

/// <summary>What happens to the picture, and words that nobody says.</summary>
public class StoryEffectsTests : StoryTest
{
    private SceneObject Air => Player.SceneObject.FindDeep("effectLayer")!;

    private ScenarioEffector[] InTheAir => [.. Air.GetComponentsInChildren<ScenarioEffector>()];

    [Theory]
    [InlineData("nothing", double.PositiveInfinity)]
    [InlineData("auto", 2)]
    [InlineData("fast", 0)]
    [InlineData("tap", 0.5)]
    [InlineData("key", 0.5)]
    public void A_caption_waits_for_its_reader(string how, double seconds)
    {
        Happen(Effect.Telop, "An hour earlier");
        Begin();
        if (how == "auto") Menu.OnClickAuto();
        if (how == "fast") Menu.OnClickFastForward();
        Wait(0.8 + Math.Min(seconds, 4));
        if (how == "tap") Tap();
        if (how == "key") Press(Key.Space);
        Assert.Equal(0, Ends);
        Wait(1);
        Assert.Equal(double.IsFinite(seconds) ? 1 : 0, Ends);
    }

    [Fact]
    public void Words_in_the_dark_write_themselves_and_a_tap_completes_them()
    {
        Happen(Effect.FullScreenText, "Eight let");
        Begin();
        Wait(0.125 * 4 + 0.06);
        CustomText text = Screens.SceneObject.GetComponentsInChildren<ScenarioFullScreenText>()[0].GetComponentsInChildren<CustomText>()[0];
        Assert.Equal(4, text.VisibleLength);
        Tap();
        Assert.Equal(9, text.VisibleLength);
        Wait(0.5);
        Assert.Equal(0, Ends);
        Tap();
        Wait(0.7);
        Assert.Equal((1, false), (Ends, text.IsAlive()));
    }

    [Fact]
    public void The_sign_of_a_place_leaves_when_it_has_arrived_however_often_it_is_told_to()
    {
        ScenarioPlaceInfo sign = Player.SceneObject.GetComponentsInChildren<ScenarioPlaceInfo>()[0];
        int arrivals = 0;
        sign.FadeIn("Clock Tower", () => arrivals++);
        sign.FadeOut(null);
        sign.FadeOut(null);
        Assert.True(sign.IsActive);
        Wait(0.6);
        Assert.Equal((1, false), (arrivals, sign.IsActive));
        Wait(0.6);
        sign.FadeIn("Harbour", null);
        Wait(0.6);
        Assert.True(sign.IsActive);
    }

    [Fact]
    public void Effects_of_one_name_are_stopped_together_and_go_gently()
    {
        foreach (float delay in (float[])[0, 0.4f]) Happen(Effect.PlayScenarioEffect, "fog", "scenario/effect/fog", delay);
        Pause(1);
        Happen(Effect.StopScenarioEffect, "fog");
        Pause(5);
        Begin();
        Wait(0.2);
        Assert.Equal(["fog_1"], InTheAir.Select(static it => it.SceneObject.Name));
        Wait(0.6);
        Assert.Equal(["fog_1", "fog_2"], InTheAir.Select(static it => it.SceneObject.Name));
        Wait(1);
        Assert.All(InTheAir, static it => Assert.Equal(CommandAnimator.State.Stopping, it.CurrentState));
        Wait(4);
        Assert.Empty(InTheAir);
    }

    [Fact]
    public void An_effect_with_a_course_ends_by_itself()
    {
        Happen(Effect.PlayScenarioEffect, "speed", "scenario/effect/speed");
        Pause(5);
        Begin();
        Wait(0.9);
        int stops = 0;
        Assert.Single(InTheAir).OnStop += _ => stops++;
        Wait(0.5);
        Assert.Equal((0, 1), (InTheAir.Length, stops));
    }

    [Theory]
    [InlineData(Effect.PlayScenarioEffect, "nothing", "scenario/effect/nothing")]
    [InlineData(Effect.PlayScenarioEffect, "nothing", "scenario/effect/fog")]
    [InlineData(Effect.Movie, "nothing", "")]
    public void What_cannot_be_shown_is_one_line_in_the_log(Effect effect, string name, string bundle)
    {
        Happen(effect, name, bundle);
        Say("Never mind.");
        Begin();
        if (effect == Effect.Movie) Player.StartRoutine(Player.LoadMovie());
        Wait(2);
        Assert.Equal("Never mind.", Window.Words);
        Assert.False(Menu.IsHideUI);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Somebody_made_of_light_has_it_around_them_once()
    {
        for (int i = 0; i < 2; i++) Happen(Effect.AttachCharacterShader, "hologram", "scenario/effect/speed", who: Left);
        Pause(0.5f);
        Happen(Effect.AttachCharacterShader, "none", who: Left);
        Pause(0.5f);
        Begin(Left);
        Wait(0.2);
        Assert.Equal(ScenarioModelView.ModelEffectType.Hologram, People[Left].CurrentEffectType);
        Assert.Single(People[Left].GetComponentsInChildren<ScenarioEffector>());
        Wait(0.5);
        Assert.Equal(ScenarioModelView.ModelEffectType.None, People[Left].CurrentEffectType);
        Assert.Empty(People[Left].GetComponentsInChildren<ScenarioEffector>());
    }

    [Fact]
    public void Whatever_was_in_the_air_leaves_nothing_behind()
    {
        foreach (string name in (string[])["fog", "speed", "lamp_out"]) Happen(Effect.PlayScenarioEffect, name, $"scenario/effect/{name}");
        Happen(Effect.FlashbackIn);
        Pause(0.5f);
        List<AliveThings> alive = [];
        for (int round = 0; round < 10; round++)
        {
            Begin();
            Wait(2);
            Assert.Equal((round + 1, 0), (Ends, InTheAir.Length));
            if (round is 1 or 9) alive.Add(AliveThings.Now());
        }

        AliveThings.CheckNoGrowth([.. alive]);
    }

    private void Happen(Effect effect, string text = "", string sub = "", float seconds = 0, int who = 0)
    {
        Add(ScenarioSnippet.ActionType.SpecialEffect, Story.SpecialEffectData.Length, 0, waits: true);
        Story.SpecialEffectData = [.. Story.SpecialEffectData, new() { EffectType = effect, StringVal = text, StringValSub = sub, Duration = seconds, IntVal = who }];
    }
}
