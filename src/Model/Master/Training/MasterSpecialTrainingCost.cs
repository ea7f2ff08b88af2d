namespace Velmo;

/// <summary>One thing to pay for a card's special training.</summary>
[MessagePackObject(true)]
public sealed class MasterSpecialTrainingCost
{
    public int cardId;
    public int seq;
    public UserResource? cost;
}
