/*
 * Builds a full row of decks from the player's saved records, so that views can index it without
 * checking for gaps. The records are read once, in the constructor; UpdateData only refreshes the
 * cards inside the decks already built.
 */
namespace Velmo;

public sealed partial class DeckListView
{
    /// <summary>The ten decks of the player. Those that were never saved are empty.</summary>
    public sealed class DeckListData
    {
        public const int DECK_NUM = 10;

        public DeckListData()
        {
            UserDataManager user = UserDataManager.Instance;
            UserGamedata? player = user.information?.userGamedata;
            UserDeck[] saved = user.DeckList?.userDecks ?? [];
            int mainDeckId = player?.deck ?? 0;
            // A missing main deck is only logged; the clamp below still yields a usable index.
            // Without a player the id is 0, which converts to -1 and becomes 0.
            if (!Array.Exists(saved, deck => deck.deckId == mainDeckId))
                LogUtility.LogError("プレイヤーのデッキIDと一致するデッキがない.userId{0},deck{1}", player?.userId, mainDeckId);

            MainDeckIndex = Math.Clamp(DeckView.DeckData.ConvertDeckIdToDeckIndex(mainDeckId), 0, DECK_NUM - 1);
            for (int i = 0; i < DECK_NUM; i++)
            {
                // Matched by id, not by position: with ids 1 and 3 saved, index 1 gets an empty
                // deck.
                UserDeck? deck = Array.Find(saved, it => it.deckId == DeckView.DeckData.ConvertDeckIndexToDeckId(i));
                DeckDatas[i] = deck is null ? DeckView.DeckData.CreateEmptyDeckData(i) : new DeckView.DeckData(deck, i);
            }
        }

        public int MainDeckIndex { get; set; }

        public DeckView.DeckData[] DeckDatas { get; } = new DeckView.DeckData[DECK_NUM];

        public void UpdateData()
        {
            foreach (DeckView.DeckData deck in DeckDatas) deck.UpdateData();
        }

        /// <summary>Whether a deck is neither empty nor full.</summary>
        public bool ExistsDesabledSaveDeck() => !Array.TrueForAll(DeckDatas, static deck => deck.EnabledSaveDeck());
    }
}
