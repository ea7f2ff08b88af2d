using Velmo.Multiplay;

namespace Velmo;

/// <summary>Makes somebody the player of this game where there is no room.</summary>
internal sealed class NoRoom : IRoomDesk
{
    public void SetRoom(PropertyTable changes)
    {
    }

    public void ChangeSetting(RoomSetting setting, int value)
    {
    }

    public void SetPlayer(PropertyTable changes)
    {
    }
}
