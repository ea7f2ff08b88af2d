namespace Velmo.UI;

/// <summary>Holds something in the world to an edge, a corner or the middle of the screen.</summary>
public sealed class SpriteAnchor : Component
{
    public enum VerticalAnchor
    {
        Top = 0,
        Middle = 1,
        Bottom = 2,
    }

    public enum HoraizontalAnchor
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    public VerticalAnchor Vertical { get; set; }

    public HoraizontalAnchor Horaizontal { get; set; }

    protected override void OnUpdate()
    {
        if (Camera.Main is not { } camera) return;
        float height = camera.HalfHeight, width = height * Screen.Width / Screen.Height;
        Transform.LocalPosition = new Vector3(width * ((int)Horaizontal - 1), height * (1 - (int)Vertical), Transform.LocalPosition.Z);
    }
}
