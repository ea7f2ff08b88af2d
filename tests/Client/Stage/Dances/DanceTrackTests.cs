/*
 * Plays short written scores on a built character and checks its place, its feet and the shapes of
 * its mouth. The constructor combines head and clothes into one singer and binds it to the
 * director under the name that scores use. Play reads a score, and Show then poses the singer at a
 * chosen time without running frames, so Play has to come first.
 */
using System.Text;
using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Client.Tests;

/// <summary>Somebody from the content builder dances and sings what a timeline says.</summary>
public sealed class DanceTrackTests : ClientTest
{
    private readonly ModelFiles files = new();
    private readonly SceneObject singer;
    private readonly SkinnedMeshRenderer face;
    private readonly TimelineDirector director;

    public DanceTrackTests()
    {
        // Disposed at the end of the constructor, so both parts are loaded and combined before
        // that.
        using var person = SolidPerson.Build(TraitsReader.All[21]);
        var group = new CharacterModelPartsGroup();
        (group.Face.Prefab, group.Body.Prefab) = (files.Load(person.Head, person.Traits, "tex_face"), files.Load(person.Clothes, person.Traits, "tex_body"));
        singer = ModelUtility.CombineChatacterModel(group, new LiveCharacterModelData(new MasterGameCharacter(), "", "", ""), 1.6f, null)!.SceneObject;
        face = singer.FindDeep("Face")!.GetComponent<SkinnedMeshRenderer>()!;
        director = new SceneObject("show").AddComponent<TimelineDirector>();
        director.Bind("Singer", singer);
    }

    public override void Dispose()
    {
        base.Dispose();
        files.Dispose();
    }

    [Fact]
    public void Somebody_goes_to_their_place_and_stands_on_the_floor()
    {
        // A line gives start, length and move; the two numbers after "at" are X and Z. The heart
        // names no place, so at 9 the singer still stands where the walk led.
        Play("length 12\ndance Singer\n  0 4 wave at -1,0.5\n  4 4 walk at 1,0 toward 90\n  8 4 heart");

        Show(0);
        Assert.Equal(new Vector3(-1, 0, 0.5f), singer.Transform.Position);
        Show(9);
        Assert.Equal(new Vector3(1, 0, 0), singer.Transform.Position);
        // Their left is where X falls.
        Assert.Equal(-1, singer.Transform.Forward.X, 0.01f);
        Assert.All((string[])["Left_Toe", "Right_Toe"], toe => Assert.InRange(singer.FindDeep(toe)!.Transform.Position.Y, 0.01f, 0.05f));
    }

    [Fact]
    public void A_mouth_sings_vowels_and_smiles_in_between()
    {
        // The "-" carries on the vowel before it: "mu" ends at 2.5, yet the mouth is still round
        // at 2.8. The "n" closes it, and by 6 the song has been over for two seconds.
        Play("length 8\ndance Singer\n  0 8 stand\nsing Singer\n  1 1 ga\n  2 0.5 mu\n  2.5 0.5 -\n  3 1 n");

        Assert.Equal((0, 0), MouthAt(0.5));
        Assert.Equal((1, 0), MouthAt(1.4));
        Assert.Equal((0, 1), MouthAt(2.3));
        Assert.Equal((0, 1), MouthAt(2.8));
        Assert.Equal((0, 0), MouthAt(3.5));
        Show(6);
        Assert.True(Share("smile") > 0.5f);

        (int Open, int Round) MouthAt(double time)
        {
            // Rounding leaves room for shapes that are still blending: a share of 0.9 counts as 1.
            Show(time);
            return ((int)MathF.Round(Share("open")), (int)MathF.Round(Share("round")));
        }
    }

    [Fact]
    public void Nobody_to_dance_is_no_fault()
    {
        // Covers two cases: a bound singer who has been destroyed, and a name that was never
        // bound. The test passes if nothing throws.
        singer.DestroyImmediate();
        Play("length 4\ndance Singer\n  0 4 wave\nsing Nobody\n  0 1 la");

        Show(1);
    }

    private void Play(string score)
    {
        director.Timeline = TimelineFile.Read(new FolderAssets("nothing"), "dance", Encoding.UTF8.GetBytes(score));
        director.Play();
    }

    private void Show(double time)
    {
        director.Time = time;
        director.Evaluate();
    }

    private float Share(string form) => face.GetMorph(face.FindMorph(form));
}
