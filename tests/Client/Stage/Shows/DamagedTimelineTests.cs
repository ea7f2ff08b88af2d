/*
 * Damages a small timeline text in two ways, by cutting it at each byte and by putting eight other
 * bytes in the place of each one. The variants go through TimelineFile.Read into one director that
 * lives as long as the test. A FormatException with a message counts as a refusal, and any other
 * exception fails the test. What can be read is evaluated at four times, after which the lamp must
 * still have a finite position.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>A show's timeline, cut off at any byte or with any byte changed, is either refused by one line or can be played.</summary>
public sealed class DamagedTimelineTests : ClientTest
{
    private const string Show = """
        length 20
        animation lamp
          0 9 far in 0.5
            Transform.LocalPosition 0:-0.5 4:2:hold | 1:2.7 | -
          8 12 near speed 2
            Camera/Transform.LocalEulerAngles 0:15 | - | 0:1e3
        dance Character0
          0 4 point,wave beats 16 verve 0.8 at 1,-0.2 toward 30 side right
        sing Character0
          0.5 0.25 ka
        liveeffect lamp
          3 2 sparks
        muted loop Wait
          2 3 wait
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("velmo").FullName;

    [Fact]
    public void Whatever_is_damaged_is_named_or_plays()
    {
        TimelineFile.AddTracks(typeof(DanceTrack).Assembly);
        Shared.SafeFile.Write(Path.Join(folder, "sparks.xml"), "<ParticleSystem/>"u8);
        var lamp = new SceneObject("lamp");
        TimelineDirector director = new SceneObject("director").AddComponent<TimelineDirector>();
        director.Bind("lamp", lamp);
        byte[] whole = Encoding.UTF8.GetBytes(Show);
        var assets = new FolderAssets(folder);
        int played = 0;
        for (int at = 0; at < whole.Length; at++)
        {
            Try(whole[..at]);
            // Some of these bytes equal the one they replace, such as a space for a space, so the
            // undamaged text is played as well.
            foreach (byte other in (ReadOnlySpan<byte>)[0, 255, (byte)' ', (byte)'\n', (byte)'-', (byte)'9', (byte)'e', (byte)'.']) Try([.. whole[..at], other, .. whole[(at + 1)..]]);
        }

        // A position gives one cut and eight replacements, hence nine tries at most. The lower
        // bound fails a reader that simply refuses nearly everything.
        Assert.InRange(played, 100, whole.Length * 9);
        TakeErrors();

        void Try(byte[] data)
        {
            try
            {
                director.Timeline = TimelineFile.Read(assets, "timeline", data);
            }
            catch (FormatException fault)
            {
                Assert.NotEmpty(fault.Message);
                return;
            }

            played++;
            // At 8.5 both animations of the lamp are running, and 1e9 lies far behind the length
            // of 20.
            foreach (double time in (ReadOnlySpan<double>)[0, 3.5, 8.5, 1e9])
            {
                director.Time = time;
                director.Evaluate();
                Assert.True(float.IsFinite(lamp.Transform.LocalPosition.LengthSquared()), Encoding.UTF8.GetString(data));
            }
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
