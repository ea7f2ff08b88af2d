/*
 * Checks the counters of a live one at a time, then all of them together inside LiveCounters. Most
 * tests make a view, call its Setup, feed it a value and let game time pass with Do or Step, then
 * read scales, sizes and sprite names from the scene, since a part is mostly hidden by scale zero
 * and not by removal. The retry test compares a textual snapshot of what is visible before and
 * after a full round of changes, and the last test holds a run of hits to zero allocated bytes.
 */
namespace Velmo.Client.Tests;

public class LiveCountersTests : CountersTest
{
    [Fact]
    public void The_score_fills_its_gauge_and_a_gain_pops_up_for_half_a_second()
    {
        ScoreView view = Make<ScoreView>();
        view.Setup(Music);
        Transform pop = Find(view, "addScoreRoot");
        SpriteRenderer gauge = Sprite(view, "scoreGauge");
        SpriteRenderer rank = Sprite(view, "rankSpriteRenderer");
        // The S mark stands at nine tenths of the gauge: −2.47 + 5.65 * 0.9 = 2.615.
        Assert.Equal(-2.47 + (5.65 * 0.9), Find(view, "gaugeRankS").LocalPosition.X, 4);

        view.SetupScore(new LiveScore { totalScore = 1000, rank = ScoreRank.C });
        // A score of 1000 at rank C fills 0.45 of the full 5.648148, so about 2.54 units.
        Assert.Equal(5.648148 * 0.45, gauge.Size.X, 4);
        // The sprite is placed by its middle, so it has to move by half its width for the left end
        // to stay at 0 while it grows.
        Assert.Equal(gauge.Size.X / 2, gauge.Transform.LocalPosition.X, 4);
        Assert.Equal("rank_C", rank.Sprite!.Name);
        // The starting score is not a gain, so nothing may pop up yet.
        Assert.Equal(Vector3.Zero, pop.LocalScale);

        // The gain of 1 shows at full scale at once, half a unit to the left, and then slides to
        // 0.
        view.UpdateScore(new LiveScore { totalScore = 4000, rank = ScoreRank.S }, 1);
        Assert.Equal((-0.5f, Vector3.One, "rank_S"), (pop.LocalPosition.X, pop.LocalScale, rank.Sprite.Name));
        Do("wait 0.3");
        Assert.Equal((0, Vector3.One), (pop.LocalPosition.X, pop.LocalScale));
        // Now 0.6 s have passed since the gain, which is more than its half second.
        Do("wait 0.3");
        Assert.Equal(Vector3.Zero, pop.LocalScale);

        view.Clear();
        Assert.Equal((0, null), (gauge.Size.X, rank.Sprite));
    }

    [Fact]
    public void A_combo_stays_in_the_middle_and_only_a_new_one_jumps()
    {
        ComboView view = Make<ComboView>();
        view.Setup();
        view.Excute(0);
        Assert.Equal(Vector3.Zero, view.Transform.LocalScale);

        view.Excute(1000);
        Transform root = Find(view, "numberRoot");
        List<SpriteRenderer> digits = root.SceneObject.GetComponentsInChildren<SpriteRenderer>();
        // Four digits 0.95 apart around the middle: the outermost are 1.5 * 0.95 = 1.425 away. The
        // list begins with the ones, so it runs from right to left.
        Assert.Equal([1.425f, 0.475f, -0.475f, -1.425f], digits.Select(static digit => MathF.Round(digit.Transform.LocalPosition.X, 3)));
        Step();
        // A new combo starts its jump at 0.6 of its size, which is visible after one frame.
        Assert.Equal(0.6, root.LocalScale.X, 4);
        Do("wait 0.3");
        // The same number again must not start the jump anew, or the scale would be back at 0.6
        // after the next frame.
        view.Excute(1000);
        Step();
        Assert.Equal(1, root.LocalScale.X, 4);

        view.Excute(27);
        // Digits that 27 does not need stay in the scene at scale 0. The 7 comes first because the
        // ones come first.
        Assert.Equal("combo_7 combo_2", string.Join(' ', digits.Where(digit => digit.Transform.LocalScale.X > 0).Select(digit => digit.Sprite!.Name)));
        view.Excute(0);
        Assert.Equal(Vector3.Zero, view.Transform.LocalScale);
    }

    [Theory]
    [InlineData(1000, false, 1)]
    [InlineData(201, false, 0.201)]
    [InlineData(200, true, 0.2)]
    [InlineData(0, true, 0)]
    [InlineData(1500, false, 1)]
    public void Low_life_has_a_gauge_of_its_own(int life, bool isLow, double rate)
    {
        // The cases stand on both sides of the limit: 201 is still normal, 200 is low. The rate is
        // life / 1000 and stops at 1, so 1500 fills the gauge just as 1000 does.
        LifeView view = Make<LifeView>();
        view.Setup(null);
        view.Excute(life);
        // Both gauges exist all the time and scale picks the one that is seen.
        Assert.Equal((isLow ? 0 : 1, isLow ? 1 : 0), (Find(view, "lifeDefault").LocalScale.X, Find(view, "lifeDamage").LocalScale.X));
        SpriteRenderer gauge = Sprite(view, isLow ? "lifeDamageGauge" : "lifeDefaultGauge");
        Assert.Equal(gauge.Sprite!.Size.X * rate, gauge.Size.X, 4);
    }

    [Theory]
    [InlineData("press 500 400, release", 1)]
    [InlineData("press 500 400, move 0 0, release", 0)]
    [InlineData("press 0 0, move 500 400, release", 0)]
    [InlineData("press 0 0 + press2 500 400, release2, release", 1)]
    public void The_pause_button_counts_what_begins_and_ends_on_it(string touches, int clicks)
    {
        int clicked = 0;
        LifeView view = Templates.Create<LifeView>();
        view.Setup(() => clicked++);
        // At 108 pixels to a unit this puts the button where the scripts press, at 500 400.
        Find(view, "pauseButton").Position = new Vector3(500, 400, 0) / 108;
        // Until CalculateButtonBounds has run with a camera the button has no place on the screen,
        // so a press there counts for nothing.
        Do("press 500 400, release");
        Assert.Equal(0, clicked);

        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        view.CalculateButtonBounds(camera);
        // Sliding off before release, or onto the button after the press, gives no click. A second
        // finger that begins and ends on it does, even while the first rests elsewhere.
        Do(touches);
        Assert.Equal(clicks, clicked);
    }

    [Fact]
    public void A_lost_note_lights_up_the_edges_of_any_window()
    {
        Game.Display.SetSize(1440, 1080);
        ScreenEffectView view = new SceneObject("effect").AddComponent<ScreenEffectView>();
        view.Load();
        NoteBase note = new SUS.Converter(LiveBundleBuildData.Load()).Convert("#BPM01: 120\n#00008:01\n#00112:11").NoteArray[0];
        ParticleSystem light = view.GetComponentInChildren<ParticleSystem>()!;
        // The note has no result yet, and the effect is for a miss alone.
        view.Excute(note);
        Step();
        Assert.Equal(0, light.Count);

        while (note.Result != NoteResult.Miss) note.Excute(new LiveFrame(5, 5, 1));
        // The frames at 5 s, far past the note's time of 2 s, have turned it into a miss, so the
        // same call now lights up one particle.
        view.Excute(note);
        Step();
        Assert.Equal(1, light.Count);
        // In this 4:3 window the view is 2 * 6.6667 = 13.33 units high and 13.33 * 1440 / 1080 =
        // 17.78 wide, and the light has to cover it all.
        Assert.Equal((17.78, 13.33), (Math.Round(light.Transform.WorldScale.X, 2), Math.Round(light.Transform.WorldScale.Y, 2)));
        Do("wait 0.5");
        Assert.Equal(0, light.Count);
    }

    [Fact]
    public void A_retry_leaves_nothing_of_the_old_try()
    {
        var card = new CutinCardData("music/jacket/jacket_ferry", "", "jacket_ferry", 1);
        var cutin = new CutinData(new MasterIngameCutinCharacters(), card, card);
        LiveCounters view = Make<LiveCounters>();
        view.Setup(new FreeLiveBootData { MusicData = Music, LiveEventData = new LiveEventData { Cutins = [cutin] } }, new LiveSettingData(), () => { });
        view.OnLoad();
        Begin();
        string fresh = Seen();

        // Every counter gets something to show, with a skill of 100 s that would outlast the test
        // if the retry did not end it.
        view.MusicStart(0);
        Do("wait 1");
        view.UpdateScore(new LiveScore { totalScore = 4000, rank = ScoreRank.S }, 1842);
        view.UpdateCombo(new LiveScore { combo = 10, totalComboCount = 100 });
        view.UpdateLife(100);
        view.UpdateSkill(ScoreUp(seconds: 100), 0);
        view.Countdown();
        view.Result(LiveResult.FullCombo);
        Do("wait 0.5");
        view.OnUpdate(1);
        // Without this check a snapshot that sees nothing at all would let the test pass.
        Assert.NotEqual(fresh, Seen());

        view.Retry();
        Begin();
        Assert.Equal(fresh, Seen());
        // Motions or routines left over from the old try would show themselves only later, so the
        // picture is compared once more after 8 s.
        Do("wait 8");
        Assert.Equal(fresh, Seen());

        // Both snapshots follow the same start and one frame, otherwise they could not be equal.
        void Begin()
        {
            view.SetupScore(new LiveScore { totalComboCount = 100, rank = ScoreRank.D });
            Step();
        }

        // Sprites are written with picture, colour, size and place, so that a small remainder
        // shows up too. For other parts the name is enough.
        string Seen() => string.Join('\n', view.GetComponentsInChildren<Component>().Where(IsSeen).Select(static it => it is SpriteRenderer sprite
            ? $"{it.Name} {sprite.Sprite!.Name} {sprite.Color} {sprite.Size} {it.Transform.Position}"
            : it.Name));

        // A part counts as visible only if its world scale is above zero, which also covers a
        // parent that was scaled away.
        static bool IsSeen(Component part) => part.Transform.WorldScale.X > 0 && part switch
        {
            SpriteRenderer sprite => sprite is { Enabled: true, Sprite: not null, Color.A: > 0 },
            ParticleSystem particles => particles.HasLife,
            Graphic graphic => graphic.Enabled,
            _ => false,
        };
    }

    [Fact]
    public void A_hit_leaves_no_garbage()
    {
        ScoreView score = Make<ScoreView>();
        ComboView combo = Make<ComboView>();
        LifeView life = Make<LifeView>();
        score.Setup(Music);
        combo.Setup();
        life.Setup(null);
        Assert.Equal(0, GarbageOf(() =>
        {
            // The 139 hits change the rank each time and take the combo from one digit to two and
            // three, while life stays between 999 and 861.
            for (int i = 1; i < 140; i++) Hit(i);
        }));

        void Hit(int i)
        {
            score.UpdateScore(new LiveScore { totalScore = i * 50, rank = (ScoreRank)(i % 5) }, 50);
            combo.Excute(i);
            life.Excute(1000 - i);
            Step();
        }
    }
}
