namespace Velmo;

public sealed partial class CardList
{
    /// <summary>A card, with what a list is filtered and sorted by.</summary>
    public sealed class CellData
    {
        public CellData(UserCard userCard) : this(new CardThumbnailViewDataBase(userCard))
        {
        }

        public CellData(CardThumbnailViewDataBase viewData)
        {
            ViewData = viewData;
            CreatedAtDate = viewData.UserCard?.createdAt ?? 0;
            Unit = CardUtility.ConvertUnitByte(MasterCharacter?.unit);
            SubUnit = CardUtility.ConvertUnitByte(viewData.MasterCard?.supportUnit);
            if (viewData.UserCard?.episodes is not { } episodes) return;
            if (episodes is [var first, var last]) EpisodesRead = (IsRead(first), IsRead(last));
            else LogUtility.LogError("User Card episodes.Length is different. cardId.{0} episodes.Length.{1}", viewData.CardId, episodes.Length);

            static bool IsRead(UserCardEpisode episode) => episode.ScenarioStatus == EpisodeStatus.already_read;
        }

        public CardThumbnailViewDataBase ViewData { get; }

        public MasterGameCharacter? MasterCharacter => ViewData.MasterCharacter;

        /// <summary>One of <see cref="FilterUnit"/>.</summary>
        public byte Unit { get; }

        /// <summary>The unit in whose version a guest appears.</summary>
        public byte SubUnit { get; init; }

        /// <summary>Which of the card's two stories were read; none for a card without stories.</summary>
        public (bool First, bool Last)? EpisodesRead { get; }

        public long CreatedAtDate { get; }
    }
}
