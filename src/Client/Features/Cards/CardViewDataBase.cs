namespace Velmo;

/// <summary>A card as screens show it: what it is, and what the player has made of it.</summary>
public class CardViewDataBase
{
    public CardViewDataBase(UserCard? userCard)
    {
        if (userCard is null)
        {
            LogUtility.LogError("Not found User Card");
            return;
        }

        UserCard = userCard;
        CardId = userCard.cardId;
        MasterCard = MasterDataManager.Instance.GetMasterCard(CardId);
        if (MasterCard is null) LogUtility.LogError("Not found Master Card. cardId.{0}", CardId);
    }

    /// <summary>0 for no card.</summary>
    public int CardId { get; }

    public UserCard? UserCard { get; }

    public MasterCard? MasterCard { get; }

    /// <summary>Without what areas and character ranks add.</summary>
    public int TotalPower { get; set; }

    public int AreaItemPower { get; set; }

    public int CharacterRankBonusPower { get; set; }

    public int TotalPowerIncludeBuff { get; set; }
}
