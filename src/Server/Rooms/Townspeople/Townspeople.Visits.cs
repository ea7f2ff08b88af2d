namespace Velmo.Server.Rooms;

internal sealed partial class Townspeople
{
    /// <summary>Who comes where stands here, a line for each kind of room.</summary>
    public void AddVisits()
    {
        Visit("VELMO_TEST_LOBBY", upTo: 4, first: 3, next: (1, 3), person => new Stroller(person));
    }
}
