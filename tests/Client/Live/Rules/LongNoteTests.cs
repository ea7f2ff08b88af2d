using static Velmo.Engine.TouchPhase;
using static Velmo.NoteResult;

namespace Velmo.Client.Tests;

/// <summary>A hold from 2 s to 3 s on lanes 0 to 2, with ticks at 2.25, 2.5 and 2.75.</summary>
public sealed class LongNoteTests : LiveTest
{
    private const string Hold = "#001320:13002300";

    [Theory]
    [InlineData(2f, 3f, new[] { JustPerfect, JustPerfect, JustPerfect, JustPerfect, JustPerfect }, 1000)]
    [InlineData(1.95f, 3.0625f, new[] { Great, JustPerfect, JustPerfect, JustPerfect, Great }, 1000)]
    [InlineData(2.1125f, 2.625f, new[] { Good, JustPerfect, JustPerfect, Miss, Miss }, 880)]
    [InlineData(2f, 3.5f, new[] { JustPerfect, JustPerfect, JustPerfect, JustPerfect, Miss }, 920)]
    [InlineData(2.3f, 3f, new[] { Miss, Miss, JustPerfect, JustPerfect, JustPerfect }, 880)]
    [InlineData(2.1375f, 3f, new[] { Miss, JustPerfect, JustPerfect, JustPerfect, JustPerfect }, 1000)]
    [InlineData(9f, 9f, new[] { Miss, Miss, Miss, Miss, Miss }, 720)]
    public void A_hold_is_pressed_kept_and_let_go(float press, float release, NoteResult[] results, int life)
    {
        Start(Hold);
        Finger(press, release, 1, from: 1.5f, to: 3.5f);
        Assert.Equal(results, View.Results);
        Assert.Equal(life, View.Life);
    }

    [Fact]
    public void A_tick_scores_before_it_raises_the_combo_and_the_start_after()
    {
        Start(Hold);
        Finger(2, 9, 1, from: 1.9f, to: 2.25f);
        string[] told = [.. View.Told.Select(line => line.Split(' ')[0])];
        Assert.Equal(["spawn", "combo", "Long", "score", "score", "combo", "Combo"], told);
    }

    /// <summary>The hold goes on after a gap of a thirtieth of a second, and begins anew after a longer one.</summary>
    [Theory]
    [InlineData(60, 1, NoteState.Input)]
    [InlineData(60, 2, NoteState.InputBegan)]
    [InlineData(144, 3, NoteState.Input)]
    [InlineData(144, 4, NoteState.InputBegan)]
    public void Hands_can_change(int rate, int gap, NoteState after)
    {
        Start(Hold);
        Frame(2, (Began, 1));
        int frame = 1;
        for (; frame < 5; frame++) Frame(2 + (float)frame / rate, (Stationary, 1));
        for (int i = 0; i < gap; i++, frame++) Frame(2 + (float)frame / rate);
        Frame(2 + (float)frame / rate, (Began, 2));
        Assert.Equal(after, Notes[0].State);
    }

    /// <summary>From lanes 0 to 1 over to 8 and 9. The name of a curve tells its look on the field.</summary>
    [Theory]
    [InlineData("", 4)]
    [InlineData("#00152:21", 2)]
    [InlineData("#00152:51", 6)]
    public void The_finger_follows_the_curve(string curve, int lane)
    {
        Start($"#001320:12000000\n#0013a0:00002200\n{curve}");
        Frame(2, (Began, 0));
        Frame(2.5f);
        Assert.Equal((lane, lane + 1), (Notes[0].LaneStart, Notes[0].LaneEnd));
        float left = lane - Data.LongNoteOffsetX;
        Assert.False(Notes[0].IsJudgment(At(Stationary, 0, 2.5f), left - 0.01f));
        Assert.True(Notes[0].IsJudgment(At(Stationary, 0, 2.5f), left));
    }

    [Fact]
    public void Two_points_at_one_time_are_a_jump()
    {
        Start($"{Hold}\n#001380:33000000");
        Frame(2, (Began, 1));
        Frame(2);
        Assert.Equal((6, 8), (Notes[0].LaneStart, Notes[0].LaneEnd));
        Frame(2.5f);
        Assert.Equal((3, 5), (Notes[0].LaneStart, Notes[0].LaneEnd));
    }

    /// <summary>The finger slides from 2 s on, too slowly for a flick, and strikes out with its last touch.</summary>
    [Theory]
    [InlineData(3f, JustPerfect)]
    [InlineData(2.975f, Perfect)]
    [InlineData(3.05f, Great)]
    [InlineData(2.85f, Miss)]
    public void A_flick_end_counts_from_its_time_on_and_forgives_an_early_hand(float strike, NoteResult result)
    {
        Start("#001320:13002300\n#00152:00001100");
        for (int frame = 156; frame < 260; frame++)
        {
            float time = frame / 80f;
            Logic.OnUpdate(time);
            if (time < 2 || time > strike) continue;
            Logic.OnInput(At(time == 2 ? Began : time == strike ? Ended : Moved, 1, time, 0, new Vector2(0, time == strike ? 0.5f : 0.3f)));
            if (time < MathF.Max(strike, 3)) Assert.NotEqual(NoteState.Done, Notes[0].State);
        }

        Assert.Equal(result, View.Results[^1]);
    }

    /// <summary>A finger that sweeps over the end at 3 s is seen there once. It is a flick only where the hold was kept.</summary>
    [Theory]
    [InlineData(2.5f, Miss)]
    [InlineData(2.9875f, JustPerfect)]
    public void A_sweep_over_the_end_plays_no_hold_that_was_let_go(float release, NoteResult result)
    {
        Start("#001320:13002300\n#00152:00001100");
        Finger(2, release, 1, from: 1.9f, to: 2.9875f);
        Logic.OnUpdate(3);
        Logic.OnInput(At(Moved, 1, 3, 0, new Vector2(0, 1)));
        for (int frame = 0; frame < 20; frame++) Frame(3 + (frame / 80f));
        Assert.Equal(result, View.Results[^1]);
    }

    /// <summary>At the usual speed a hold leaves the field a quarter of a second after its end. This tap on its lanes comes earlier.</summary>
    [Theory]
    [InlineData(2.8f)]
    [InlineData(2f)]
    public void A_hold_that_was_lost_takes_no_press_from_the_next_note(float release)
    {
        BootData.LiveSettingData.NoteSpeed = LiveConfig.DefaultNoteSpeed;
        Start($"{Hold}\n#00112:{new string('0', 38)}11{new string('0', 24)}");
        Finger(2, release, 1, from: 0, to: 3.175f);
        Frame(3.1875f, (Began, 1));
        Assert.Equal(JustPerfect, Notes[1].Result);
    }

    /// <summary>Two frames late is still on time, also where another hold lies beside and lasts.</summary>
    [Fact]
    public void A_finger_that_lifts_late_ends_its_own_hold()
    {
        Start("#001320:13002300\n#001351:13000023");
        for (int frame = 160; frame <= 300; frame++)
        {
            float time = frame / 80f;
            Logic.OnUpdate(time);
            if (frame <= 242) Logic.OnInput(At(frame == 160 ? Began : frame == 242 ? Ended : Stationary, 2.5f, time, 0));
            if (frame <= 280) Logic.OnInput(At(frame == 160 ? Began : frame == 280 ? Ended : Stationary, 4, time, 1));
        }

        Assert.DoesNotContain(Miss, View.Results);
    }

    [Fact]
    public void A_hold_takes_the_first_touch_and_a_tap_beside_it_the_next()
    {
        Start($"{Hold}\n#00115:0011000000000000");
        Frame(2, (Began, 2));
        Frame(2.24f, (Stationary, 2), (Began, 3));
        Assert.Equal([JustPerfect, Perfect], View.Results);
    }
}
