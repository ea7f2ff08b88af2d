namespace Velmo.Multiplay;

/// <summary>Takes a member's wishes to the room. They count when they come back as events, like everybody's.</summary>
public interface IRoomDesk
{
    void SetRoom(PropertyTable changes);

    void ChangeSetting(RoomSetting setting, int value);

    void SetPlayer(PropertyTable changes);
}
