/*
 * Checks that a timeline starts particle effects in the right place, shows them only during their
 * clip, and gives the same result however a time is reached. The constructor writes an effect file
 * into a temporary folder and binds a singer with an arm and a hand. Play reads a score that finds
 * the effect in that folder by name; Step then lets the director act on it.
 */
using System.Text;

namespace Velmo.Client.Tests;

public sealed class LiveEffectTrackTests : ClientTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-effects-").FullName;
    private readonly TimelineDirector director;
    private readonly SceneObject singer;

    public LiveEffectTrackTests()
    {
        director = new SceneObject("show").AddComponent<TimelineDirector>();
        singer = new SceneObject("singer");
        _ = new SceneObject("hand", new SceneObject("arm", singer));
        FileStore.Write(Path.Join(folder, "sparks.xml"), """<ParticleSystem rate="30" lifetime="2"/>"""u8.ToArray());
        director.Bind("Singer", singer);
    }

    public override void Dispose()
    {
        // The base class cleans up before the folder with the effect file goes.
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("", "singer")]
    [InlineData(" under hand", "hand")]
    [InlineData(" under tail", null)]
    public void An_effect_hangs_where_it_belongs_and_is_seen_while_its_clip_lasts(string under, string? parent)
    {
        Play($"length 4\nliveeffect Singer\n  1 2 sparks{under}\n    Transform.LocalPosition 0:0 2:2");
        Step();
        // Searches all roots and inactive objects too, because an effect may hang nowhere or be
        // hidden. Single also makes sure that there is just one.
        ParticleSystem sparks = Game.Scenes.Roots.SelectMany(static root => root.GetComponentsInChildren<ParticleSystem>(includeInactive: true)).Single();
        Assert.Equal(parent, sparks.SceneObject.Parent?.Name);
        List<bool> seen = [];
        // The clip starts at 1 and lasts 2, so these times lie before, inside and after it.
        foreach (double time in (double[])[0.5, 2, 3.5])
        {
            director.Time = time;
            Step();
            seen.Add(sparks.Enabled);
        }

        Assert.Equal([false, true, false], seen);
        director.Stop();
        Assert.False(sparks.IsAlive());
    }

    [Fact]
    public void A_moment_is_the_same_picture_however_one_comes_there()
    {
        Play("length 4\nliveeffect Singer\n  1 2 sparks\n    Transform.LocalPosition 0:0:1:1 2:2:1:1");
        Step(151);
        ParticleSystem sparks = Game.Scenes.Roots.SelectMany(static root => root.GetComponentsInChildren<ParticleSystem>(includeInactive: true)).Single();
        (int Count, float X) played = (sparks.Count, sparks.Transform.LocalPosition.X);
        // 151 steps bring the show to 2.5, which is 1.5 into the clip. At a rate of 30 that makes
        // 45 particles, none of which has reached its lifetime of 2.
        Assert.Equal((45, 1.5f), (played.Count, MathF.Round(played.X, 3)));
        // One start lies before 2.5 and one after it, so the effect is once moved forward and once
        // taken back.
        foreach (double start in (double[])[1.2, 2.9])
        {
            director.Time = start;
            Step();
            director.Time = 2.5;
            Step();
            Assert.Equal(played.Count, sparks.Count);
            Assert.Equal(played.X, sparks.Transform.LocalPosition.X, 0.001f);
        }
    }

    private void Play(string text)
    {
        director.Timeline = TimelineFile.Read(new FolderAssets(folder), "effect", Encoding.UTF8.GetBytes(text));
        director.Play();
    }
}
