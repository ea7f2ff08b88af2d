namespace Velmo.Engine;

/// <summary>What a camera does to its target before it draws.</summary>
public enum ClearMode
{
    Color, DepthOnly, Nothing,
}

/// <summary>Draws what its layers hold onto the screen or into a target. Cameras draw in turn, by <see cref="Order"/>.</summary>
public sealed class Camera : Component
{
    /// <summary>Shows the world on the screen: the first to draw of those that see the layer "Default".</summary>
    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (Camera camera in GameLoop.Current.Graphics.Cameras.Items)
            {
                bool seesWorld = camera.Target is null && camera.Layers.Has(RenderLayers.Default);
                if (seesWorld && (main is null || camera.Order < main.Order)) main = camera;
            }

            return main;
        }
    }

    /// <summary>Lower numbers draw first.</summary>
    public int Order { get; set; }

    public ClearMode ClearMode { get; set; }

    public Color BackgroundColor { get; set; } = Color.Black;

    /// <summary>Which render layers it sees; see <see cref="RenderLayers.Mask"/>.</summary>
    public LayerMask Layers { get; set; } = uint.MaxValue;

    public bool IsOrthographic { get; set; } = true;

    /// <summary>Half of the height that an orthographic camera shows, in world units.</summary>
    public float HalfHeight { get; set; } = 5;

    /// <summary>The vertical angle that a perspective camera shows, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    /// <summary>None is the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Just before it draws; the last chance to move things for it alone.</summary>
    public event Action<Camera>? Drawing;

    /// <summary>When its picture is complete.</summary>
    public event Action<Camera>? Drawn;

    /// <summary>Gets the finished picture and paints it into the target (none is the screen), changed as it likes.</summary>
    public Action<RenderTexture, RenderTexture?>? ImageEffect { get; set; }

    /// <summary>The form of the picture that <see cref="ImageEffect"/> gets: half floats keep light that is brighter than white.</summary>
    public TextureFormat ImageFormat { get; set; }

    public int PixelWidth => Target?.Width ?? Screen.Width;

    public int PixelHeight => Target?.Height ?? Screen.Height;

    public float Aspect => (float)PixelWidth / PixelHeight;

    /// <summary>From the world to the camera, which looks along +Z.</summary>
    public Matrix4x4 View =>
        Matrix4x4.Invert(ToWorld, out Matrix4x4 view) ? view : default;

    /// <summary>Its scale does not count: under a canvas it would be that of the canvas.</summary>
    private Matrix4x4 ToWorld => new Placement(Transform.Position, Transform.Rotation, Vector3.One).ToMatrix();

    /// <summary>From the camera to −1 … 1 in each direction.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            float depth = Far - Near;
            if (IsOrthographic)
            {
                return new Matrix4x4(
                    1 / (HalfHeight * Aspect), 0, 0, 0, 0, 1 / HalfHeight, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1);
            }

            float scale = 1 / MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
            return new Matrix4x4(scale / Aspect, 0, 0, 0, 0, scale, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>Draws once, now, whether it is active or not.</summary>
    public void Draw()
    {
        Drawing?.Invoke(this);
        GameLoop.Current.Graphics.Draw(this);
        Drawn?.Invoke(this);
    }

    /// <summary>Pixels from the lower left corner, and the distance from the camera as the third number.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        Vector3 seen = Vector3.Transform(world, View);
        Vector4 clip = Vector4.Transform(seen, Projection);
        return new Vector3((clip.X / clip.W + 1) / 2 * PixelWidth, (clip.Y / clip.W + 1) / 2 * PixelHeight, seen.Z);
    }

    /// <summary>How large a pixel is in the world, at a place.</summary>
    public float UnitsPerPixel(Vector3 world) => 2 * HalfHeightAt(Vector3.Transform(world, View).Z) / PixelHeight;

    /// <summary>The way back: the third number says how far from the camera the point lies.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        float halfHeight = HalfHeightAt(screen.Z);
        var seen = new Vector3(
            (screen.X / PixelWidth * 2 - 1) * halfHeight * Aspect, (screen.Y / PixelHeight * 2 - 1) * halfHeight, screen.Z);
        return Vector3.Transform(seen, ToWorld);
    }

    internal float HalfHeightAt(float distance) =>
        IsOrthographic ? HalfHeight : MathF.Abs(distance) * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);

    private protected override void OnActiveChanged(bool isActive) => GameLoop.Current.Graphics.Cameras.SetActive(this, isActive);
}
