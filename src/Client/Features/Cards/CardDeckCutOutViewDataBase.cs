using Velmo.Multiplay;

namespace Velmo;

/// <summary>A card in its slot of a deck, or the empty slot.</summary>
public class CardDeckCutOutViewDataBase : CardViewDataBase
{
    public CardDeckCutOutViewDataBase(int cardId, int deckIndex, int memberIndex)
        : this(UserDataManager.Instance.GetCard(cardId), deckIndex, memberIndex)
    {
    }

    public CardDeckCutOutViewDataBase(UserCard? userCard, int deckIndex, int memberIndex) : base(userCard) =>
        (DeckIndex, MemberIndex) = (deckIndex, memberIndex);

    public CardDeckCutOutViewDataBase(in MultiLivePartyMember member) : base(member) => MemberIndex = member.Index;

    private CardDeckCutOutViewDataBase(int deckIndex, int memberIndex) => (DeckIndex, MemberIndex) = (deckIndex, memberIndex);

    public int DeckIndex { get; set; }

    /// <summary>The slot; the leader stands in slot 0.</summary>
    public int MemberIndex { get; set; }

    public static CardDeckCutOutViewDataBase CreateEmptyCardData(int deckIndex, int memberIndex) => new(deckIndex, memberIndex);

    /// <summary>Gives the picture of the card back.</summary>
    public void DisposeAssetBundle()
    {
        if (MasterCard?.assetbundleName is { } name) AssetManager.Instance.Dispose(AssetBundleNames.GetMemberCutOutName(name), unloadLoadedAssets: true);
    }
}
