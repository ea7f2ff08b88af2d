/*
 * Row keyed by field names; OnAfterDeserialize turns colorCode into Color, which holds its default
 * until that has run.
 */
namespace Velmo;

/// <summary>A skin colour of avatars.</summary>
[MessagePackObject(true)]
public sealed class MasterAvatarSkinColor : IAfterRead
{
    public int id;
    public int seq;
    public string? name;
    public string? colorCode;

    [IgnoreMember]
    public Color Color { get; set; }

    public void OnAfterDeserialize() => Color = ColorUtility.Create(colorCode);
}
