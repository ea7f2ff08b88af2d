namespace Velmo;

/// <summary>A copy that waits for somebody who has a use for it.</summary>
public sealed class WaitingRoomCell : CardListCell
{
    public override void Setup(
        CardThumbnailViewDataBase data, Action<CardThumbnailViewDataBase>? onClick, Action<CardThumbnailViewDataBase>? onLongPress) =>
        cardThumbnail.SetWaitingRoomResourceDisplay(data, onClick);
}
