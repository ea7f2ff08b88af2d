/*
 * Selects song 5 for the player, marks party and music as fixed in the room, and lets the base
 * class open the shuffle screen 0.3 seconds later.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The reel, as soon as all have chosen.</summary>
public sealed class MultiLiveMusicShufflePage() : PartyPage(MenuScreenType.MultiLiveMusicShuffle)
{
    protected override void OnPartyReady()
    {
        Controller.SelectMusic(5, [1, 2, 3, 4, 5]);
        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new PropertyTable { [MultiLiveRoomProperty.ROOM_FLAG] = MultiLiveRoomProperty.FLAG_FIXED_PARTY | MultiLiveRoomProperty.FLAG_FIXED_MUSIC_ALL });
        SystemUtility.DelayCall(this, base.OnPartyReady, 0.3f);
    }
}
