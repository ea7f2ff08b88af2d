/*
 * Checks what SongDirector makes of a song page: its shots, dance steps, walking paths and lights.
 * Direct takes a page by name, while DirectWith adds lines to the text of one known page, so a
 * test can give its own directions or faults. Some tests ask the director for shots and faces;
 * others read the text of its timelines through TextOf and ClipsOf. The theories over Songs run
 * once for each page that SongReader finds, so a new song is covered without a change here.
 */
using Velmo.Content.Concerts;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public sealed class SongDirectorTests
{
    private static readonly SongPage Song = SongReader.ReadAll().First(static song => song.Name == "antenna_bouquet");

    public static TheoryData<string> Songs => [.. SongReader.ReadAll().Select(static song => song.Name)];

    private static SongDirector Direct(string song) => new(SongReader.ReadAll().First(page => page.Name == song));

    /// <summary>
    /// The page is read under the name "mine", which is why the expected fault messages begin with
    /// it.
    /// </summary>
    private static SongDirector DirectWith(string lines) => new(SongReader.Read("mine", $"{Song.Text}\n{lines}"));

    [Theory]
    [MemberData(nameof(Songs))]
    public void Shots_leave_no_gap_and_show_whoever_they_are_about_beside_the_lanes(string song)
    {
        double end = 0;
        foreach (TakenShot shot in Direct(song).Shots)
        {
            // The first shot must start at 0 and each later one where the last ended, so neither a
            // gap nor an overlap can pass.
            Assert.Equal(end, shot.From, 6);
            Assert.InRange(shot.To - shot.From, 1, 30);
            end = shot.To;
            // A shot of all is skipped only with more than one person; with a single dancer it is
            // checked like a close one.
            if (shot.Shot.IsFromBehind || (shot.Shot.IsOfAll && shot.Standing.People > 1)) continue;
            foreach (double time in (double[])[shot.From, shot.To])
            {
                Vector2 face = shot.At(time).PlaceOf(shot.Standing.FaceAt(shot.Person, time));
                Assert.InRange(face.Y, 0.2f, 0.45f);
                // The space kept free around the middle widens down the picture, as the lanes do.
                // At a height of 0.4 the face must be more than 0.2 from the centre, so left of
                // 0.3 or right of 0.7.
                Assert.True(MathF.Abs(face.X - 0.5f) > face.Y / 2, $"{shot.Shot.Name} at {time} has the face at {face}");
            }
        }
    }

    [Theory]
    [MemberData(nameof(Songs))]
    public void Steps_lie_on_the_beat_to_the_last_bar(string song)
    {
        Score score = Composer.Compose(SongReader.ReadAll().First(page => page.Name == song));
        // The extra 1 adds the end of the last bar, so a step may also start there.
        double[] beats = [.. Enumerable.Range(0, score.Bars * 4 + 1).Select(beat => score.Tempo.TimeOf(beat * Score.StepsPerBeat))];
        int danced = 0;
        // Clips that start within the first 2 seconds are left out and need not lie on a beat.
        foreach (TimelineClip clip in ClipsOf(Direct(song), "character", "dance Character0").Where(static clip => clip.Start > 2))
        {
            danced++;
            Assert.Contains(beats, beat => Math.Abs(beat - clip.Start) < 1 / 60.0);
        }

        // Without a lower bound, a track that is missing or empty would pass, as the loop would
        // have nothing to check.
        Assert.InRange(danced, 5, 60);
    }

    [Theory]
    [MemberData(nameof(Songs))]
    public void Nobody_walks_through_somebody_else(string song)
    {
        SongDirector director = Direct(song);
        for (double time = 0; time < director.Shots.Last().To; time += 0.2)
        {
            // Multiplying by (1, 0, 1) drops the height, so two people of different size are still
            // measured by their distance on the floor.
            Vector3[] people = [.. Enumerable.Range(0, director.People).Select(person => director.FaceAt(person, time) * new Vector3(1, 0, 1))];
            for (int i = 1; i < people.Length; i++)
                for (int other = 0; other < i; other++) Assert.True(Vector3.Distance(people[i], people[other]) > 0.5f, $"{other} and {i} at {time:0.0}");
        }
    }

    [Theory]
    [MemberData(nameof(Songs))]
    public void Lights_never_flash_more_than_three_times_a_second(string song)
    {
        SongDirector director = Direct(song);
        foreach (string line in TextOf(director, "stage").Split('\n').Concat(TextOf(director, "light").Split('\n')))
        {
            string[] words = line.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // Only curves whose name ends in Strength or Intensity are measured; other lines have
            // no brightness to judge.
            if (words.Length < 2 || (!words[0].EndsWith("Strength") && !words[0].EndsWith("Intensity"))) continue;
            float[] flashes = [.. FlashesOf(Curve.Parse(words[1]))];
            // Each flash opens a window of one second that includes its start but not its end.
            // Flashes at 0, 0.3, 0.6 and 0.9 fail, while 0, 0.35, 0.7 and 1.05 pass.
            Assert.DoesNotContain(flashes, first => flashes.Count(time => time >= first && time < first + 1) > 3);
        }
    }

    /// <summary>A flash is a tenth more light than there was, and a tenth less before the next.</summary>
    private static IEnumerable<float> FlashesOf(Curve light)
    {
        // Holds the darkest value since the light last fell, or the brightest since it last rose,
        // so a slow fade adds up across samples. Values of 0.2, 0.5, 0.45, 0.35 and 0.5 give two
        // flashes: the dip to 0.45 is too small to count, but 0.35 ends the first flash.
        float turn = light.At(0);
        bool isBright = false;
        for (float time = 0; time < light.Length; time += 1 / 60f)
        {
            float value = light.At(time);
            turn = isBright ? Math.Max(turn, value) : Math.Min(turn, value);
            if (Math.Abs(value - turn) < 0.1f) continue;
            isBright = !isBright;
            turn = value;
            if (isBright) yield return time;
        }
    }

    [Fact]
    public void A_page_chooses_steps_shots_and_lights()
    {
        SongDirector director = DirectWith("dance chorus: clap spin\ncamera verse: still\ndancers: 3");

        // Dancers are counted from 0, so Character2 is the third of three, and Character3 must not
        // occur.
        Assert.Equal(["clap", "spin", "clap", "spin"], ClipsOf(director, "character", "dance Character2").Select(static clip => clip.Name).Where(static name => name is "clap" or "spin").Take(4));
        Assert.Single(director.Shots, static shot => shot.Shot.Name == "still");
        Assert.DoesNotContain("Character3", TextOf(director, "character"));
    }

    /// <summary>
    /// DirectWith both reads and directs, so a fault may come from either step. The message need
    /// only start with the text given here.
    /// </summary>
    [Theory]
    [InlineData("dance chorus: point moonwalk", "mine, dance chorus: there is no step \"moonwalk\"")]
    [InlineData("camera verse: wide widest", "mine, camera verse: \"widest\" is no shot")]
    [InlineData("camera chrous: wide", "mine: \"camera chrous\" directs nothing")]
    [InlineData("lights contrast: one blue lantern", "mine, lights contrast: \"lantern\" is no light")]
    [InlineData("penlights: blu", "mine, penlights: \"blu\" is no colour")]
    [InlineData("stage: moon dusk", "mine, stage: \"moon\" is no stage")]
    [InlineData("stage: festival teatime", "mine, stage: \"teatime\" is no hour")]
    [InlineData("dancers: 6", "mine, dancers: write a number from 1 to 5")]
    public void What_does_not_exist_is_named(string line, string fault) =>
        Assert.StartsWith(fault, Assert.Throws<InvalidDataException>(() => DirectWith(line)).Message);

    private static string TextOf(SongDirector director, string timeline) => System.Text.Encoding.UTF8.GetString(director.Timelines().First(it => it.Name == timeline).Text);

    /// <summary>
    /// Finds the header line of the track and takes the indented lines below it, dropping those
    /// indented deeper than two spaces. A line such as "12.5 2 clap" becomes a clip named clap with
    /// the numbers 12.5 and 2. The invariant culture reads the dot as a decimal point on any
    /// machine.
    /// </summary>
    private static IEnumerable<TimelineClip> ClipsOf(SongDirector director, string timeline, string track) => TextOf(director, timeline).Split('\n')
        .SkipWhile(line => !line.StartsWith(track)).Skip(1).TakeWhile(static line => line.StartsWith(' ')).Where(static line => line[2] != ' ')
        .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        .Select(static words => new TimelineClip(words[2], double.Parse(words[0], System.Globalization.CultureInfo.InvariantCulture), double.Parse(words[1], System.Globalization.CultureInfo.InvariantCulture)));
}
