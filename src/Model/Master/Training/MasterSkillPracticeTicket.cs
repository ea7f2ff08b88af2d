namespace Velmo;

/// <summary>A ticket that gives a card's skill experience.</summary>
[MessagePackObject(true)]
public sealed class MasterSkillPracticeTicket
{
    public int id;
    public string? name;
    public int exp;
    public string? flavorText;
}
