using Velmo.Multiplay;

namespace Velmo;

/// <summary>A card as screens show it: what it is, and what the player has made of it.</summary>
public class CardViewDataBase
{
    /// <summary>No card: an empty slot.</summary>
    protected CardViewDataBase()
    {
    }

    /// <summary>A card of the player, or of someone else whose card is known.</summary>
    public CardViewDataBase(UserCard? userCard)
    {
        if (userCard is null)
        {
            LogUtility.LogError("Not found User Card");
            return;
        }

        UserCard = userCard;
        CardId = userCard.cardId;
        SetupCardIdData();
        UserCharacter = MasterCharacter is null ? null : User.GetCharacter(MasterCharacter.id);
        SetupUserCardData(updatedUserCard: false);
        AllowGrowthOnDetail = true;
    }

    /// <summary>A card that nobody holds yet, as in a list of rewards.</summary>
    public CardViewDataBase(UserResource resource)
    {
        CardId = resource.resourceId;
        Lv = Math.Max(1, resource.resourceLevel);
        SetupCardIdData();
        SetupUserCardData(updatedUserCard: false);
    }

    /// <summary>The card that leads the deck of a party's member.</summary>
    public CardViewDataBase(in MultiLivePartyMember member)
    {
        CardId = member.CardId;
        SetupCardIdData();
        (IsTraining, MasterLv, Lv) = (member.IsTraining, member.CardMasterRank, member.CardLv);
        (TotalPowerIncludeBuff, IsIllustNormal) = (member.TotalPowerIncludeBuff, member.DefaultImage == UserCard.DEFAULT_IMAGE_ORIGINAL);
    }

    /// <summary>0 for no card.</summary>
    public int CardId { get; }

    /// <summary>None for a card that nobody holds.</summary>
    public UserCard? UserCard { get; private set; }

    public UserCharacter? UserCharacter { get; private set; }

    /// <summary>None when this game does not know the card.</summary>
    public MasterCard? MasterCard { get; private set; }

    public MasterGameCharacter? MasterCharacter { get; private set; }

    public MasterCardRarity? MasterCardRarity { get; private set; }

    /// <summary>Whether special training is done.</summary>
    public bool IsTraining { get; private set; }

    /// <summary>One of <see cref="CardAttributeType"/>.</summary>
    public byte Attribute { get; private set; }

    /// <summary>The master rank.</summary>
    public int MasterLv { get; private set; }

    public int Lv { get; set; }

    public int SkillLv { get; private set; }

    /// <summary>Without what areas and character ranks add.</summary>
    public int TotalPower { get; private set; }

    /// <summary>What areas and character ranks add.</summary>
    public int TotalPowerBuff { get; private set; }

    public int TotalPowerIncludeBuff { get; private set; }

    public int AreaItemPower { get; private set; }

    public int CharacterRankBonusPower { get; private set; }

    /// <summary>Whether the player has chosen the picture from before special training.</summary>
    public bool IsIllustNormal { get; set; }

    /// <summary>Which of the two pictures is shown, as its files are called: "normal" or "after_training".</summary>
    public string PictureName => AssetBundleNames.GetMemberCardDefaultImageName(
        UserCard is { } card ? card.defaultImage : IsIllustNormal ? UserCard.DEFAULT_IMAGE_ORIGINAL : UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING);

    /// <summary>Ticked, in a list where several can be chosen.</summary>
    public bool IsCheck { get; set; }

    /// <summary>Whether the detail screen offers to make the card stronger.</summary>
    public bool AllowGrowthOnDetail { get; set; }

    /// <summary>The deck in which the card is shown; none for the main deck. Some areas strengthen decks that match.</summary>
    public MasterCard?[]? DeckInfo { get; set; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    public bool ExistsCard() => CardId != 0;

    public int GetTotalPowerBy(CardParameterType parameter) => GetTotalPowerBy(parameter, Lv);

    public int GetTotalPowerBy(CardParameterType parameter, int cardLv) =>
        MasterCard is not null && UserCard is not null ? CardUtility.GetTotalPowerBy(MasterCard, UserCard, cardLv, parameter) : 0;

    /// <summary>Reckons everything anew that depends on the player.</summary>
    /// <param name="updatedUserCard">Whether the server has sent a new record of the card.</param>
    public void SetupUserCardData(bool updatedUserCard)
    {
        if (UserCard is null) (SkillLv, IsIllustNormal) = (1, true);
        else if (updatedUserCard && !FetchRecords()) return;
        else TakeOver(UserCard);
        SetupUserCardDataExtensions(updatedUserCard);
    }

    /// <summary>Called when it is known which card this is.</summary>
    protected virtual void SetupCardIdDataExtensions()
    {
    }

    /// <summary>Called after every change of what the player has made of the card.</summary>
    protected virtual void SetupUserCardDataExtensions(bool updatedUserCard)
    {
    }

    private void SetupCardIdData()
    {
        MasterCard = Master.GetMasterCard(CardId);
        if (MasterCard is null)
        {
            LogUtility.LogError("Not found Master Card. cardId.{0}", CardId);
            return;
        }

        MasterCharacter = Master.GetMasterGameCharacter(MasterCard.characterId);
        if (MasterCharacter is null)
        {
            LogUtility.LogError("Not found Master Game Characeter. cardId.{0},characeterId.{1}", CardId, MasterCard.characterId);
            return;
        }

        MasterCardRarity = Master.GetMasterCardRarity(MasterCard.rarity);
        if (MasterCardRarity is null)
        {
            LogUtility.LogError("Not found MasterCardRarity. cardId.{0}", CardId);
            return;
        }

        Attribute = CardUtility.ConvertAttributeByte(MasterCard.attr);
        if (Attribute == 0) LogUtility.LogError("Unknown Master Card attr. cardId.{0},attr.{1}", CardId, MasterCard.attr);
        else SetupCardIdDataExtensions();
    }

    private bool FetchRecords()
    {
        if (User.GetCard(CardId) is not { } card)
        {
            LogUtility.LogError("Not found User Card");
            return false;
        }

        UserCard = card;
        UserCharacter = MasterCharacter is null ? null : User.GetCharacter(MasterCharacter.id);
        if (UserCharacter is null) LogUtility.LogError("Not found User Character");
        return UserCharacter is not null;
    }

    private void TakeOver(UserCard card)
    {
        IsTraining = card.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE;
        IsIllustNormal = card.defaultImage == UserCard.DEFAULT_IMAGE_ORIGINAL;
        (MasterLv, Lv, SkillLv) = (card.masterRank, card.level, card.skillLevel);
        if (MasterCard is null) return;
        TotalPower = CardUtility.GetTotalPower(MasterCard, card);
        AreaItemPower = CardUtility.GetAreaItemPower(MasterCard, card, DeckInfo);
        CharacterRankBonusPower = CardUtility.GetCharacterRankBonusPower(MasterCard, card);
        TotalPowerBuff = AreaItemPower + CharacterRankBonusPower;
        TotalPowerIncludeBuff = TotalPower + TotalPowerBuff;
    }
}
