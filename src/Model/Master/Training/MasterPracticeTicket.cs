namespace Velmo;

/// <summary>A ticket that gives a card experience.</summary>
[MessagePackObject(true)]
public sealed class MasterPracticeTicket
{
    public int id;
    public string? name;
    public int exp;
    public string? flavorText;
}
