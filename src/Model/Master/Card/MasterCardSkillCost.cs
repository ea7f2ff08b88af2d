namespace Velmo;

/// <summary>A material that raises card skills.</summary>
[MessagePackObject(true)]
public sealed class MasterCardSkillCost
{
    public int id;
    public int materialId;
    public int exp;
}
