namespace Velmo;

/// <summary>A place on the square that leads to a screen.</summary>
public sealed class VirtualLiveLobbyIcon(VirtualLiveLobbyIcon.Data data, Vector3 place)
{
    public enum IconType
    {
        RankingBoard = 0,
        Shop = 1,
    }

    public Data IconData => data;

    public Vector3 Place => place;

    public Action<VirtualLiveLobbyIcon>? OnClick { get; set; }

    public sealed record Data(IconType IconType, int Id);
}
