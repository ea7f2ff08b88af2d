using Microsoft.AspNetCore.SignalR.Client;

namespace Velmo.Multiplay;

/// <summary>Where one's own things are, until a line takes it along. Only the newest place of each counts.</summary>
[LoadedOnDemand]
internal sealed class Moves
{
    private readonly Lock turn = new();
    private readonly Dictionary<int, Place> places = [];
    private bool isWaiting;

    public Moves() => Send = SendAll;

    /// <summary>Made once, so that asking for it makes no garbage.</summary>
    public LineWish Send { get; }

    /// <summary>Whoever stands still says nothing.</summary>
    /// <returns>Whether somebody has to send now.</returns>
    public bool Set(int view, ReadOnlySpan<byte> values)
    {
        lock (turn)
        {
            if (!places.TryGetValue(view, out Place? place)) places[view] = place = new Place();
            if (values.SequenceEqual(place.Values.AsSpan(0, place.Length))) return false;
            values.CopyTo(place.Values);
            (place.Length, place.IsNew) = (values.Length, true);
            if (isWaiting) return false;
            return isWaiting = true;
        }
    }

    private async Task SendAll(HubConnection hub)
    {
        List<(int View, byte[] Values)> leaving = [];
        lock (turn)
        {
            isWaiting = false;
            foreach ((int view, Place place) in places)
            {
                if (place.IsNew) leaving.Add((view, place.Values[..place.Length]));
                place.IsNew = false;
            }
        }

        foreach ((int view, byte[] values) in leaving) await hub.SendAsync(RoomHubCalls.Move, view, values).ConfigureAwait(false);
    }

    private sealed class Place
    {
        public byte[] Values { get; } = new byte[NetworkStream.MostNumbers * sizeof(float)];

        public int Length { get; set; }

        public bool IsNew { get; set; }
    }
}
