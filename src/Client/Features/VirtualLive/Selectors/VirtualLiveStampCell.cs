namespace Velmo;

/// <summary>A stamp to send, or an empty place among the favourites.</summary>
public sealed class VirtualLiveStampCell : ListViewItem
{
    [Part] private readonly UIPartsThumbnail stampBody = null!;

    /// <param name="stamp">None for an empty place.</param>
    public void Setup(MasterStamp? stamp)
    {
        stampBody.SceneObject.SetActive(stamp is not null);
        if (stamp is not null) stampBody.Load(stamp.id);
    }
}
