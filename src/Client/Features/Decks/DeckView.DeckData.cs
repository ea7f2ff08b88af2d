using System.Globalization;

namespace Velmo;

public sealed partial class DeckView
{
    /// <summary>A deck that can be changed before it is saved.</summary>
    public sealed class DeckData
    {
        public const byte MEMBER_NUM = 5;

        public DeckData()
        {
        }

        /// <summary>One of the player's own decks.</summary>
        public DeckData(UserDeck userDeck, int deckIndex) : this(userDeck, deckIndex, UserDataManager.Instance.GetCard)
        {
        }

        /// <summary>A deck of somebody else.</summary>
        public DeckData(UserDeck userDeck, int deckIndex, UserCard[] userCards)
            : this(userDeck, deckIndex, id => Array.Find(userCards, card => card.cardId == id))
        {
        }

        /// <summary>A copy that can be changed without changing this one.</summary>
        public DeckData(DeckData data)
        {
            (UserDeck, DeckIndex, Name) = (data.UserDeck, data.DeckIndex, data.Name);
            FillMembers(slot => data.MemberDatas[slot].UserCard);
        }

        private DeckData(UserDeck userDeck, int deckIndex, Func<int, UserCard?> findCard)
        {
            (UserDeck, DeckIndex, Name) = (userDeck, deckIndex, userDeck.name ?? "");
            int[] cardIds = DeckUtility.GetMemberIds(userDeck);
            FillMembers(slot => cardIds[slot] == 0 ? null : findCard(cardIds[slot]));
        }

        /// <summary>The record that the server holds; none for a deck that was never saved.</summary>
        public UserDeck? UserDeck { get; set; }

        public string Name { get; set; } = "";

        /// <summary>Counted from 0.</summary>
        public int DeckIndex { get; set; }

        /// <summary>The leader first. An empty slot has a member without a card.</summary>
        public CardDeckCutOutViewDataBase[] MemberDatas { get; set; } = [];

        public static int ConvertDeckIdToDeckIndex(int deckId) => deckId - 1;

        public static int ConvertDeckIndexToDeckId(int deckIndex) => deckIndex + 1;

        public static string DefaultNameOf(int deckIndex) => string.Format(
            CultureInfo.InvariantCulture, WordingManager.Get("MSG_DECK_DEFAULT_NAME"), ConvertDeckIndexToDeckId(deckIndex).ToString("00", CultureInfo.InvariantCulture));

        public static DeckData CreateEmptyDeckData(int deckIndex)
        {
            var deck = new DeckData { DeckIndex = deckIndex };
            deck.Reset();
            return deck;
        }

        public int GetConvertedDeckId() => ConvertDeckIndexToDeckId(DeckIndex);

        public bool IsEmptyDeck() => HasAllSlots() && !Array.Exists(MemberDatas, static member => member.ExistsCard());

        public bool IsEnoughMemberDeck() => HasAllSlots() && Array.TrueForAll(MemberDatas, static member => member.ExistsCard());

        /// <summary>The server takes no deck that is half full.</summary>
        public bool EnabledSaveDeck() => IsEmptyDeck() || IsEnoughMemberDeck();

        /// <summary>The record to send; none when slots are missing.</summary>
        public UserDeck? GetConvertedUserDeck() => MemberDatas.Length != MEMBER_NUM ? null : new UserDeck
        {
            userId = UserDataManager.Instance.information?.userGamedata?.userId ?? 0,
            deckId = GetConvertedDeckId(),
            name = Name,
            leader = MemberDatas[0].CardId,
            member1 = MemberDatas[0].CardId,
            member2 = MemberDatas[1].CardId,
            member3 = MemberDatas[2].CardId,
            member4 = MemberDatas[3].CardId,
            member5 = MemberDatas[4].CardId,
        };

        /// <summary>Makes it as empty as one that was never saved.</summary>
        public void Reset()
        {
            (UserDeck, Name) = (null, DefaultNameOf(DeckIndex));
            FillMembers(static _ => null);
        }

        /// <summary>Whether there is nothing to save.</summary>
        public bool IsSameUserDeck(UserDeck? userDeck)
        {
            if (userDeck is null)
            {
                LogUtility.LogError("Not Found userDeck");
                return false;
            }

            if (GetConvertedUserDeck() is not { } mine)
            {
                LogUtility.LogError("Failed Convert UserDeck");
                return false;
            }

            return (mine.deckId, mine.name, mine.leader) == (userDeck.deckId, userDeck.name, userDeck.leader)
                && DeckUtility.GetMemberIds(mine).SequenceEqual(DeckUtility.GetMemberIds(userDeck));
        }

        public bool ContainsCard(int cardId) => Array.Exists(MemberDatas, member => member.CardId == cardId);

        /// <summary>Who plays the same character as this card, if anyone.</summary>
        public CardDeckCutOutViewDataBase? GetSameCharacterMember(CardDeckCutOutViewDataBase data) => data.MasterCharacter is { } character
            ? Array.Find(MemberDatas, member => member.MasterCharacter?.id == character.id)
            : null;

        public void RemoveCard(CardDeckCutOutViewDataBase data)
        {
            if (data.ExistsCard()) Empty(Array.FindIndex(MemberDatas, member => member.CardId == data.CardId));
        }

        public void RemoveCharacter(CardDeckCutOutViewDataBase data)
        {
            if (GetSameCharacterMember(data) is { } member) Empty(Array.IndexOf(MemberDatas, member));
        }

        /// <summary>Puts a card into the first empty slot, if there is one.</summary>
        public void Add(CardDeckCutOutViewDataBase data) => Put(data, Array.FindIndex(MemberDatas, static member => !member.ExistsCard()));

        /// <summary>
        /// Puts a card into the slot that it names. No character plays twice: where this one played already, the card of the slot plays now.
        /// </summary>
        public void Place(CardDeckCutOutViewDataBase data)
        {
            int slot = data.MemberIndex;
            CardDeckCutOutViewDataBase? same = Array.Find(MemberDatas, member => member.CardId == data.CardId) ?? GetSameCharacterMember(data);
            if (same is not null && same.MemberIndex != slot)
            {
                (MemberDatas[same.MemberIndex], MemberDatas[slot].MemberIndex) = (MemberDatas[slot], same.MemberIndex);
            }

            Put(data, slot);
        }

        /// <summary>
        /// Fills the first slots with cards of the player, the leader first. Where there are fewer than slots, the others stay who they are, but
        /// nobody plays twice: their older slot is emptied.
        /// </summary>
        public void PlaceFirst(IReadOnlyCollection<int> cardIds)
        {
            CardDeckCutOutViewDataBase[] found = [.. cardIds.Take(MEMBER_NUM).Select((id, slot) => new CardDeckCutOutViewDataBase(id, DeckIndex, slot))];
            for (int slot = 0; slot < MEMBER_NUM; slot++)
            {
                CardDeckCutOutViewDataBase member = MemberDatas[slot];
                if (slot < found.Length) Put(found[slot], slot);
                else if (Array.Exists(found, it => it.MasterCharacter == member.MasterCharacter)) Empty(slot);
            }
        }

        public MasterCard?[] GetMembersInfo() => Array.ConvertAll(MemberDatas, static member => member.MasterCard);

        /// <summary>Tells every member in which company it is. Its power changes with the next <see cref="UpdateData"/>.</summary>
        public void UpdateMembersDeckInfo()
        {
            MasterCard?[] cards = GetMembersInfo();
            foreach (CardDeckCutOutViewDataBase member in MemberDatas) member.DeckInfo = cards;
        }

        public void UpdateData()
        {
            foreach (CardDeckCutOutViewDataBase member in MemberDatas) member.SetupUserCardData(updatedUserCard: true);
        }

        public int GetTotalPower() => MemberDatas.Sum(static member => member.TotalPower);

        public int GetAreaItemPower() => MemberDatas.Sum(static member => member.AreaItemPower);

        public int GetCharacterRankBonusPower() => MemberDatas.Sum(static member => member.CharacterRankBonusPower);

        public int GetTotalPowerIncludeBuff() => MemberDatas.Sum(static member => member.TotalPowerIncludeBuff) + HonorUtility.GetTotalPowerBuff();

        public int GetTotalPowerBy(CardParameterType parameter) => MemberDatas.Sum(member => member.GetTotalPowerBy(parameter));

        /// <summary>The power of a deck of somebody else, with what that player has.</summary>
        public int GetTotalPowerIncluedBuff(UserAreaItem[]? userAreaItems, UserHonor[]? userHonors)
        {
            MasterCard?[] deck = GetMembersInfo();
            List<MasterAreaItemLevel> effects = DeckUtility.GetAreaItemBuffList(userAreaItems);
            return MemberDatas.Sum(PowerOf) + HonorUtility.GetTotalPowerBuff(userHonors);

            int PowerOf(CardDeckCutOutViewDataBase member) => member is not { MasterCard: { } card, UserCard: { } userCard } ? 0
                : member.TotalPower + member.CharacterRankBonusPower + CardUtility.GetAreaItemPower(
                    card, userCard, CardUtility.GetAreaItemBuffList(card, member.MasterCharacter, effects, deck));
        }

        private bool HasAllSlots()
        {
            if (MemberDatas.Length == MEMBER_NUM) return true;
            LogUtility.LogError("メンバー数が想定と違う。 想定.{0} 実際.{1}", MEMBER_NUM, MemberDatas.Length);
            return false;
        }

        private void FillMembers(Func<int, UserCard?> cardOf)
        {
            MemberDatas = new CardDeckCutOutViewDataBase[MEMBER_NUM];
            for (int slot = 0; slot < MEMBER_NUM; slot++)
            {
                MemberDatas[slot] = cardOf(slot) is { } card
                    ? new CardDeckCutOutViewDataBase(card, DeckIndex, slot)
                    : CardDeckCutOutViewDataBase.CreateEmptyCardData(DeckIndex, slot);
            }

            UpdateMembersDeckInfo();
        }

        private void Empty(int slot) => Put(CardDeckCutOutViewDataBase.CreateEmptyCardData(DeckIndex, slot), slot);

        private void Put(CardDeckCutOutViewDataBase member, int slot)
        {
            if (slot < 0) return;
            MemberDatas[slot] = member;
            UpdateMembersDeckInfo();
            UpdateData();
        }
    }
}
