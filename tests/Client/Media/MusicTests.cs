/*
 * Tests background music: what is interrupted and resumed, stopped, faded from pass to pass, and
 * counted in beats. PushBGM lays music over the current piece and PopBGM goes back to the one
 * below, while 0 as a returned number means that nothing new was started. A default step is a
 * sixtieth of a second, so Step(60) lets one second pass.
 */
namespace Velmo.Client.Tests;

public class MusicTests : SoundTest
{
    [Fact]
    public void Interrupted_music_comes_back_where_it_was_within_its_loop()
    {
        Sounds.Load("music", Sheet(("LOOP", 60), ("A", 30), ("B", 30), ("C", 30)));
        Sounds.PlayBGM("LOOP", 0);
        Assert.Equal(0u, Sounds.PlayBGM("LOOP", 0));
        // 70 s in a loop of 60 s stand at 10 s, which is where LOOP must go on after both pops.
        Step(70 * 60);
        Assert.NotEqual(0u, Sounds.PushBGM("A", 0));
        Assert.NotEqual(0u, Sounds.PushBGM("B", 0));
        // Two pieces may lie over the first. The third push is refused with 0 and one error, and B
        // stays current.
        Assert.Equal(0u, Sounds.PushBGM("C", 0));
        Assert.Equal(["B"], [Sounds.GetCurrentBGMName()]);
        Assert.Single(TakeErrors());

        Sounds.PopBGM(0);
        uint id = Sounds.PopBGM(0);
        Step();
        Assert.Equal("LOOP", Sounds.GetCurrentBGMName());
        Assert.InRange(Sounds.Time(id), 9_990, 10_060);
    }

    [Fact]
    public void Music_that_was_unloaded_meanwhile_comes_back_as_silence()
    {
        Sounds.Load("old", Sheet(("AREA", 5)));
        Sounds.Load("new", Sheet(("GACHA", 5)));
        Sounds.PlayBGM("AREA");
        Sounds.PushBGM("GACHA");
        Sounds.Unload("old");
        Step(30);
        int answers = 0;
        Assert.Equal(0u, Sounds.PopBGM(callback: Answer));
        Step(30);
        Assert.Equal(("", false), (Sounds.GetCurrentBGMName(), Sounds.IsPlayingBGM));
        // Answer pops again whenever it is called. An upper bound on the count shows that the
        // answers are spread over steps and do not recurse within one call.
        Assert.InRange(answers, 1, 60);
        Assert.NotEmpty(TakeErrors());

        // Whoever tries again and again holds up no frame.
        void Answer()
        {
            answers++;
            Sounds.PopBGM(callback: Answer);
        }
    }

    [Fact]
    public void Music_that_was_stopped_by_its_number_can_begin_again()
    {
        Sounds.Load("music", Sheet(("AREA", 5), ("dialog", 5)));
        Sounds.StopBGM(Sounds.PlayBGM("AREA"));
        Assert.Equal("", Sounds.GetCurrentBGMName());
        Assert.NotEqual(0u, Sounds.PlayBGM("AREA"));
        Assert.Equal(0u, Sounds.PlayBGM("AREA"));
        Step(10);
        // StopAll also forgets AREA, so the pop after the dialog finds nothing to go back to.
        Sounds.StopAll();
        Sounds.PushBGM("dialog");
        Sounds.PopBGM();
        Step(60);
        Assert.False(Sounds.IsPlayingBGM);
    }

    [Fact]
    public void A_preview_fades_at_the_end_of_each_pass_and_begins_anew()
    {
        List<float> heard = [];
        Listen(heard, []);
        float[] song = new float[3 * 48_000];
        // A constant level makes any departure from 0.5 a fade.
        song.AsSpan().Fill(0.5f);
        Sounds.Load("preview", new CueSheetWriter().Add(new CueSource("preview", song, 1) { Encoding = CueEncoding.Pcm }).ToArray());
        Sounds.Load("music", Sheet(("dialog", 5)));
        Sounds.PlayBGMFadeLoop("preview", loopFadeTime: 0.5f, crossFadeTime: 0);
        Step(8 * 60);
        foreach (double pass in (double[])[0, 3, 6]) Assert.Equal(0.5f, At(pass + 1));
        foreach (double end in (double[])[3, 6])
        {
            // 0.2 s before the end of a fade of 0.5 s, a straight line from 0.5 would stand at
            // 0.2.
            Assert.InRange(At(end - 0.2), 0.1f, 0.4f);
            Assert.InRange(At(end - 0.01), 0, 0.1f);
        }

        Sounds.PushBGM("dialog", 0);
        Step(60);
        uint id = Sounds.PopBGM(0);
        Step();
        // The preview was pushed aside after 8 s. Two passes of 3 s leave 2 s in the third, where
        // it resumes.
        Assert.InRange(Sounds.Time(id), 1_900, 2_100);

        // One entry is kept per sample and side, 48,000 a second. The look is 0.05 s late to allow
        // for the start of the sound.
        float At(double seconds) => heard[(int)((seconds + 0.05) * 48_000)];
    }

    [Fact]
    public void Beats_follow_the_music()
    {
        Sounds.Load("music", Sheet(("BGM_AREA", 6)));
        int beats = 0, bars = 0;
        Sounds.Register4BeatEvent(() => beats++);
        Sounds.Register1BeatEvent(() => bars++);
        Sounds.PlayBGM("BGM_AREA", 0);
        Sounds.StartBPMHandling(160);
        BGMPlayer player = Sounds.BGMPlayer;
        // At 160 beats a minute a beat takes 60,000 / 160 = 375 ms. Half of it, 187.5, is cut to
        // 187, and a bar of four takes 1,500.
        Assert.Equal([187L, 375, 750, 1500], [player.Interval8Beat, player.Interval4Beat, player.Interval2Beat, player.Interval1Beat]);
        Step(5 * 60);
        // In 5,000 ms there is room for 13 whole beats of 375 ms and 3 bars of 1,500 ms.
        Assert.Equal((13, 3), (beats, bars));
        Sounds.StopBGM(0f);
        Step(60);
        Assert.Equal((13, 3), (beats, bars));
    }
}
