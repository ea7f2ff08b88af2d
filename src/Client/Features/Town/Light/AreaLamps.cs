namespace Velmo;

/// <summary>Lets all pictures of an area know where lamps shine: walls, stones and people grow warm as they come near one.</summary>
public sealed class AreaLamps : Component
{
    private static readonly ValueName Lamps = new("_Lamps"), LampArea = new("_LampArea");

    /// <summary>Above the light, below the turns in which lamps come on.</summary>
    public Texture? Picture { get; set; }

    /// <summary>Left, bottom, width and height of what the picture covers.</summary>
    public Vector4 Area { get; set; }

    /// <summary>Right before the camera draws.</summary>
    public void Follow(Camera camera)
    {
        Vector3 corner = camera.WorldToScreen(Transform.TransformPoint(new Vector3(Area.X, Area.Y, 0)));
        Vector3 end = camera.WorldToScreen(Transform.TransformPoint(new Vector3(Area.X + Area.Z, Area.Y + Area.W, 0)));
        GameLoop.Current.Graphics.GlobalValues.Set(LampArea, new Vector4(corner.X, corner.Y, end.X - corner.X, end.Y - corner.Y));
        GameLoop.Current.Graphics.GlobalValues.Set(Lamps, Picture);
    }
}
