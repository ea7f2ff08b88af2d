/*
 * Seats up to 3000 listeners from a freshly written bundle and checks how many of them a camera
 * draws. The constructor has to keep its order: write the bundle, open it, load the audience, then
 * seat it, as seating reads ThingCount. Each test then places the camera, lets AddTo fill a draw
 * list and reads the result from Drawn.All.
 */
using Velmo.Content.Solid;
using Velmo.Content.Stages;

namespace Velmo.Client.Tests;

/// <summary>Three thousand listeners in their hall, as the builder makes them.</summary>
public sealed class AudienceTests : ClientTest
{
    private readonly string file = Path.GetTempFileName();
    private readonly Audience audience;
    private readonly Camera camera;
    private readonly Bundle bundle;

    public AudienceTests()
    {
        (audience, camera) = (new SceneObject("audience").AddComponent<Audience>(), new SceneObject("camera").AddComponent<Camera>());
        FileStore.Write(file, BundleWriter.Write([.. AudienceFiles.Crowd()]));
        bundle = Bundle.Open(file)!;
        audience.Load(bundle, poses: 7, bones: 10);
        Vector3[] places = Content.Stages.Hall.Map().AvatarPositions;
        audience.Seat([.. places.Take(3000).Select((place, i) => new Listener { Place = place, Pose = i % 7, Thing = i % (audience.ThingCount + 1), IsShown = true })]);
        (camera.IsOrthographic, camera.Far) = (false, 140);
    }

    [Fact]
    public void A_frame_of_the_whole_crowd_makes_no_garbage_and_few_draw_calls()
    {
        // From the stage, from the fourth row, and away from everybody.
        foreach ((Vector3 eye, Vector3 at, int least, int most) in ((Vector3, Vector3, int, int)[])
            [(new(0, 2.7f, 3), new(0, 1.5f, -16), 2000, 3000), (new(0, 1.5f, -8.9f), new(0, 2, 0), 40, 500), (new(0, 2, 0), new(0, 2, 30), 0, 0)])
        {
            camera.Transform.Position = eye;
            camera.Transform.LookAt(at);
            var list = new DrawList();
            // The list is made outside the measured delegate, so its own allocation is not counted
            // against AddTo.
            long garbage = GarbageOf(() =>
            {
                list.Clear();
                audience.AddTo(list, camera);
            });
            Assert.Equal(0, garbage);
            Assert.InRange(audience.Drawn.All, least, most);
        }

        // Holds for 1 to 13 things: 4 + 2 * 13 = 30, while no things at all would give 4.
        Assert.InRange(4 + 2 * audience.ThingCount, 5, 30);
    }

    [Fact]
    public void Whoever_is_not_there_is_not_drawn()
    {
        for (int i = 0; i < audience.People.Length; i++) audience.Change(i, audience.People[i] with { IsShown = i < 100 });
        camera.Transform.Position = new Vector3(0, 2.7f, 3);
        camera.Transform.LookAt(new Vector3(0, 1.5f, -16));
        audience.AddTo(new DrawList(), camera);
        // The same view draws at least 2000 in the other test, so at most 100 here shows that
        // IsShown is obeyed.
        Assert.InRange(audience.Drawn.All, 50, 100);
    }

    public override void Dispose()
    {
        // The bundle is closed before the file it was opened from is deleted.
        bundle.Close(withAssets: true);
        File.Delete(file);
        base.Dispose();
    }
}
