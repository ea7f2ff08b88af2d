namespace Velmo;

/// <summary>The deck, with a party that is not complete yet.</summary>
public sealed class MultiLiveMatchingRoomPage : PartyPage
{
    public MultiLiveMatchingRoomPage() : base(MenuScreenType.MultiLiveMatchingRoom) => Seats = 4;
}
