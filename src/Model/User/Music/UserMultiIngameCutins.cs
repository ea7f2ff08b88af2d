namespace Velmo;

/// <summary>The cut-ins of a multi live, by the seat that they belong to.</summary>
[MessagePackObject(true)]
public sealed class UserMultiIngameCutins
{
    public List<MultiIngameCutin>? user1Cutins;
    public List<MultiIngameCutin>? user2Cutins;
    public List<MultiIngameCutin>? user3Cutins;
    public List<MultiIngameCutin>? user4Cutins;
    public List<MultiIngameCutin>? user5Cutins;
}
