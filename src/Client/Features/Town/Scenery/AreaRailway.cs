namespace Velmo;

/// <summary>A toy train on the ground of an area that is seen from above. It runs around a rectangle; its wagons are its children.</summary>
public sealed class AreaRailway : Component
{
    private const float UnitsASecond = 130, Coupling = 68;

    private AreaObjectStaticView[] wagons = [];

    /// <summary>Of the rectangle, whose far corner is here.</summary>
    public Vector2 Room { get; set; }

    protected override void OnFirstFrame()
    {
        wagons = [.. SceneObject.Children.Select(static it => it.GetComponent<AreaObjectStaticView>()!)];
        foreach (AreaObjectStaticView wagon in wagons) wagon.SetUp();
    }

    protected override void OnUpdate()
    {
        float around = 2 * (Room.X + Room.Y);
        for (int i = 0; i < wagons.Length; i++)
        {
            float way = (float)((Time.Now * UnitsASecond + around - i * Coupling) % around);
            bool isFar = way < Room.X + Room.Y;
            if (!isFar) way -= Room.X + Room.Y;
            bool isAlongX = way < Room.X;
            Vector2 place = isAlongX ? new Vector2(way, 0) : new Vector2(Room.X, way - Room.X);
            if (!isFar) place = Room - place;
            Transform wagon = wagons[i].Transform;
            wagon.LocalPosition = new Vector3(place.X, -place.Y, 0);
            wagon.LocalScale = new Vector3(isAlongX ? 1 : -1, 1, 1);
            wagons[i].SetDrawOrder((int)(Transform.LocalPosition.X - Transform.LocalPosition.Y + place.X + place.Y) - 150);
        }
    }
}
