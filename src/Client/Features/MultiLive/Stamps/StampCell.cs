namespace Velmo;

/// <summary>A stamp of the palette, or an empty place among the favourites.</summary>
public sealed class StampCell : ListViewItem
{
    [Part] private readonly UIPartsThumbnail stampBody = null!;
    private MasterStamp? data;

    public Action<MasterStamp>? OnClick { get; set; }

    /// <param name="data">None for an empty place.</param>
    public void Setup(MasterStamp? data)
    {
        this.data = data;
        stampBody.SceneObject.SetActive(data is not null);
        if (data is not null) stampBody.Load(data.id);
    }

    public void OnClickCell()
    {
        if (data is not null) OnClick?.Invoke(data);
    }
}
