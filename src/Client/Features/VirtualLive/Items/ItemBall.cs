namespace Velmo;

/// <summary>Something on its way from somebody's hand to the stage.</summary>
public sealed class ItemBall : Component
{
    private const float Gravity = 10;

    private MasterVirtualItem virtualItem = null!;
    private Action<MasterVirtualItem, Vector3, bool>? onSpawn;
    private Vector3 start, end;
    private float time, flight, rise;
    private bool isMine;

    /// <param name="onSpawn">Hears what has landed, where, and whether it is the player's own.</param>
    public void Setup(MasterVirtualItem virtualItem, Action<MasterVirtualItem, Vector3, bool>? onSpawn) => (this.virtualItem, this.onSpawn) = (virtualItem, onSpawn);

    /// <param name="angle">Degrees above the ground. Whatever lies higher than that leads is reached straight.</param>
    public void Throw(Vector3 startPosition, Vector3 endPosition, float angle, bool isMine)
    {
        (start, end, this.isMine, time) = (startPosition, endPosition, isMine, 0);
        (flight, rise) = GetFlight(startPosition, endPosition, angle);
        Transform.Position = startPosition;
    }

    /// <returns>How many seconds it flies, and how fast it rises at first.</returns>
    internal static (float Seconds, float Rise) GetFlight(Vector3 start, Vector3 end, float angle)
    {
        float distance = Vector2.Distance(new(start.X, start.Z), new(end.X, end.Z)), high = distance * 0.5f * MathF.Tan(float.DegreesToRadians(angle)), fall = start.Y + high - end.Y;
        if (fall < 0) return (MathF.Max(Vector3.Distance(start, end) / Gravity, 0.1f), 0);
        return (MathF.Sqrt(2 * high / Gravity) + MathF.Sqrt(2 * fall / Gravity), MathF.Sqrt(2 * Gravity * high));
    }

    protected override void OnUpdate()
    {
        time += Time.DeltaTime;
        if (time >= flight)
        {
            onSpawn?.Invoke(virtualItem, end, isMine);
            SceneObject.Destroy();
            return;
        }

        Vector3 place = Vector3.Lerp(start, end, time / flight);
        if (rise > 0) place.Y = start.Y + rise * time - Gravity * time * time / 2;
        Transform.Position = place;
    }
}
