/*
 * Checks what rays and pointers meet among bodies placed along the Z axis. The first two tests ask
 * Rays directly, for one hit or a sorted list, and cover shapes, scale, length, layers and
 * disabled colliders. The last one goes through a ColliderRaycaster on a camera, where the sorting
 * order decides between bodies at the same distance.
 */
namespace Velmo.Engine.Tests;

public sealed class RayTests : GameTest
{
    /// <summary>Bodies at Z = 10, twice as large as they say, met by a ray that begins at so much X and Y.</summary>
    [Theory]
    [InlineData("ball", 0, 0, 8)]
    [InlineData("ball", 0, 1.999f, 10)]
    [InlineData("ball", 2.1f, 0, float.NaN)]
    [InlineData("tube", 0, 2.9f, 9)] // Between its round ends.
    [InlineData("tube", 0, 4.01f, float.NaN)]
    [InlineData("box", 1.9f, -0.9f, 7)]
    [InlineData("box", 1.9f, -1.1f, float.NaN)]
    public void A_ray_meets_what_lies_before_it(string kind, float x, float y, float expected)
    {
        SceneObject body = Place(10);
        // Doubles each shape. The ball has a radius of 2 and is met at 10 − 2 = 8; the tube is 8
        // high and 1 thick to each side, straight up to Y = 3; the box reaches to X = 2 and Y = 1
        // and begins at Z = 7.
        body.Transform.LocalScale = new Vector3(2);
        Collider made = kind switch
        {
            "ball" => With(body.AddComponent<SphereCollider>(), static it => it.Radius = 1),
            "tube" => With(body.AddComponent<CapsuleCollider>(), static it => (it.Radius, it.Height) = (0.5f, 4)),
            _ => With(body.AddComponent<BoxCollider>(), static it => it.Size = new Vector3(2, 1, 3)),
        };

        // The direction is 7 long, yet the distance must come out in units of the world and not in
        // sevenths.
        RayHit? hit = Rays.First(new Vector3(x, y, 0), new Vector3(0, 0, 7));
        // A miss becomes NaN, which equals the NaN of the expected value.
        Assert.Equal(expected, hit?.Distance ?? float.NaN, 0.1f);
        Assert.Null(Rays.First(new Vector3(x, y, 0), -Vector3.UnitZ));
        Assert.Null(Rays.First(new Vector3(0, 0, 10), Vector3.UnitZ)); // From inside.
        // The nearest surface of these bodies lies at 7, so a ray of 5 ends before it.
        Assert.Null(Rays.First(new Vector3(x, y, 0), Vector3.UnitZ, length: 5));
        Assert.Same(hit?.Collider, hit is null ? null : made);
    }

    [Fact]
    public void The_nearest_comes_first_and_layers_can_be_left_out()
    {
        // The far one is placed first, so the order of the hits cannot come from the order of
        // creation.
        SphereCollider far = Place(20).AddComponent<SphereCollider>(), near = Place(5).AddComponent<SphereCollider>();
        near.SceneObject.Layer = 5;
        List<RayHit> hits = [];
        Rays.All(hits, default, Vector3.UnitZ);
        Assert.Equal([near, far], hits.Select(static it => it.Collider));
        // The mask has every bit but the fifth, the layer of the near ball, so the ray goes on to
        // the far one.
        Assert.Same(far, Rays.First(default, Vector3.UnitZ, layers: ~(1u << 5))!.Value.Collider);
        near.Enabled = false;
        Assert.Same(far, Rays.First(default, Vector3.UnitZ)!.Value.Collider);
    }

    /// <summary>
    /// At equal distance the higher sorting order wins, and with order 0 the first body does. A
    /// nearer body wins even against order 7.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 5, "first")]
    [InlineData(0, 5, 4, "second")]
    [InlineData(7, 5, 5, "second")] // Drawn later.
    [InlineData(7, 4, 5, "first")]
    public void A_pointer_touches_the_nearest_body_or_the_one_drawn_last(int order, float first, float second, string expected)
    {
        SceneObject eye = new("Eye");
        eye.AddComponent<Camera>();
        var raycaster = eye.AddComponent<ColliderRaycaster>();
        foreach ((string name, float z) in (ReadOnlySpan<(string, float)>)[("first", first), ("second", second)])
        {
            SceneObject body = Place(z);
            body.Name = name;
            // Without depth the front of each body lies exactly at its Z, so that 5 and 5 are
            // truly equal.
            body.AddComponent<BoxCollider>().Size = new Vector3(1, 1, 0);
            if (name == "second") body.AddComponent<SpriteRenderer>().SortingOrder = order;
        }

        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        Assert.True(raycaster.TryHit(middle, out PointerHit hit));
        Assert.Equal(expected, hit.Object.Name);
        // The corner of the screen looks past both boxes.
        Assert.False(raycaster.TryHit(Vector2.Zero, out _));
    }

    private static SceneObject Place(float z)
    {
        var made = new SceneObject("Body");
        made.Transform.LocalPosition = new Vector3(0, 0, z);
        return made;
    }

    /// <summary>
    /// Sets up a collider and hands it back, so that each arm of a switch can do both in one
    /// expression.
    /// </summary>
    private static T With<T>(T it, Action<T> set)
    {
        set(it);
        return it;
    }
}
