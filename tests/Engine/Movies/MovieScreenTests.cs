/*
 * Plays a movie of 20 plain colours through a MovieScreen and checks which picture is on show
 * after given steps of game time. The constructor writes the file, opens it and waits for Ready,
 * so each test starts on picture 0 with the movie not yet playing. AssertShows paints the movie's
 * material to the target and compares one pixel with ColorOf. Decoding runs beside the game, so
 * waiting goes through StepUntil, which steps frames of zero length and leaves the movie's time
 * where it was.
 */
using System.Diagnostics;
using Velmo.Shared;

namespace Velmo.Engine.Tests.Movies;

public sealed class MovieScreenTests : DrawingTest
{
    /// <summary>
    /// 20 pictures at 10 a second last 2 s, so a step of 1.0 / Rate moves on by exactly one
    /// picture.
    /// </summary>
    private const int Frames = 20, Rate = 10;

    private readonly string file = Path.GetTempFileName();
    private readonly MovieScreen movie;

    public MovieScreenTests()
    {
        // One colour after the other, each for a picture.
        var writer = new MovieWriter(64, 64, Rate);
        var picture = new MoviePicture(64, 64);
        for (int i = 0; i < Frames; i++)
        {
            picture.Fill([.. Enumerable.Range(0, 64 * 64).SelectMany(_ => ColorOf(i))]);
            writer.Add(picture);
        }

        SafeFile.Write(file, writer.ToArray());
        var screen = new SceneObject("Screen");
        movie = screen.AddComponent<MovieScreen>();
        movie.Open(file);
        movie.Prepare();
        StepUntil(() => movie.Status == MovieStatus.Ready);
    }

    public override void Dispose()
    {
        // The component goes before the game it lives in, and the file is deleted last, when
        // nothing here plays it any more.
        movie.DestroyImmediate();
        base.Dispose();
        File.Delete(file);
    }

    [Fact]
    public void Each_picture_comes_at_its_time_in_its_colours_and_the_last_one_stays()
    {
        AssertShows(0);
        movie.Play(isLoop: false);
        for (int i = 1; i < Frames; i++)
        {
            Step(1, 1.0 / Rate);
            AssertShows(i);
            Assert.Equal(new MovieFrameInfo(i, i, Rate), movie.FrameInfo);
        }

        // The 19 steps above end on picture 19. This one reaches 2 s, the end, where the status
        // changes but the picture does not.
        Step(1, 1.0 / Rate);
        Assert.Equal(MovieStatus.PlayEnd, movie.Status);
        AssertShows(Frames - 1);
    }

    [Fact]
    public void A_loop_has_no_seam_and_a_pause_holds_it()
    {
        movie.Play(isLoop: true);
        for (int i = 1; i < 3 * Frames; i++)
        {
            Step(1, 1.0 / Rate);
            AssertShows(i % Frames);
        }

        movie.Pause(true);
        // A second passes, enough for 10 pictures, and the movie must stay on 59 % 20 = 19. The
        // next step after the pause then gives 0.
        Step(10, 1.0 / Rate);
        AssertShows(Frames - 1);
        movie.Pause(false);
        Step(1, 1.0 / Rate);
        AssertShows(0);
        Assert.Equal(MovieStatus.Playing, movie.Status);

        // Ten minutes later it is still on the beat.
        for (int second = 1; second <= 600; second++)
        {
            Step(60);
            // Each look falls on a whole number of rounds (40 s are 400 pictures, 20 rounds), so
            // picture 0 is due. Being off by one picture would show 1 or 19.
            if (second % 40 == 0) AssertShows(second * Rate % Frames);
        }
    }

    [Fact]
    public void A_jump_is_seen_at_once_also_in_a_pause()
    {
        movie.Play(isLoop: false);
        movie.Pause(true);
        movie.Seek(13);
        AssertShows(13);
        movie.Seek(2);
        AssertShows(2);
        // Play lifts the pause and goes on from the picture sought: one step leads from 2 to 3,
        // not from 0 to 1.
        movie.Play(isLoop: false);
        Step(1, 1.0 / Rate);
        AssertShows(3);
    }

    /// <summary>A song that begins late may leave the clock where another one has ended.</summary>
    [Fact]
    public void It_follows_a_clock_back_from_its_end()
    {
        // The lambda reads this variable anew at each call, so assigning to it moves the movie's
        // time. 10 s lie far behind its end at 2 s.
        double clock = 10;
        movie.Clock = () => clock;
        movie.Play(isLoop: false);
        Step();
        Assert.Equal(MovieStatus.PlayEnd, movie.Status);
        clock = 0.3;
        AssertShows(3);
        clock = 0.5;
        AssertShows(5);
        Assert.Equal(MovieStatus.Playing, movie.Status);
    }

    [Fact]
    public void A_damaged_picture_ends_it_with_one_line_that_names_the_file()
    {
        byte[] bytes = File.ReadAllBytes(file);
        // Skips the header and the 20 entries, and flips one bit in the data behind them, so that
        // opening succeeds and decoding meets the damage.
        bytes[MovieFile.HeaderSize + Frames * MovieFile.EntrySize + 5] ^= 1;
        string damaged = file + "damaged";
        SafeFile.Write(damaged, bytes);
        movie.Open(damaged);
        // The path is gone before Play, so the movie has to live on what Open took hold of.
        File.Delete(damaged);
        movie.Play(isLoop: true);
        StepUntil(() => movie.Status == MovieStatus.Error);
        // Although the movie loops, the damage is reported once and not in each round.
        Assert.Contains(damaged, Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// Red climbs and green falls by 12 a frame, within 0 to 228 and 250 to 22, while blue flips
    /// between 0 and 200. Any two frames thus differ by more than the tolerance of 4 in
    /// AssertShows.
    /// </summary>
    private static byte[] ColorOf(int frame) => [(byte)(frame * 12), (byte)(250 - frame * 12), (byte)(frame % 2 * 200), 255];

    /// <summary>The decoder has a thread of its own: its picture may come a moment later.</summary>
    private void AssertShows(int frame)
    {
        byte[] wanted = ColorOf(frame), seen = [];
        StepUntil(() =>
        {
            // Painted again at each try, since the decoder may have delivered in the meantime. One
            // pixel is enough, as each picture has a single colour.
            Game.Graphics.Paint(Texture.White, Target, movie.Material);
            seen = Target.ReadPixels()[..4];
            return wanted.Zip(seen, (one, other) => Math.Abs(one - other)).Max() <= 4;
        });
    }

    private void StepUntil(Func<bool> condition)
    {
        var patience = Stopwatch.StartNew();
        while (!condition())
        {
            // A wrong picture shows up here too: AssertShows has no other way to fail than running
            // out of patience.
            Assert.True(patience.Elapsed < Patience, "It does not come");
            Thread.Sleep(1);
            // Zero seconds: the game works through a frame, but no picture falls due because of
            // the waiting.
            Step(1, 0);
        }
    }
}
