namespace Velmo;

public sealed partial class ScreenLayerCardDetail
{
    /// <summary>What the opener hands over.</summary>
    /// <param name="UserCard">None for a card that the player does not own.</param>
    /// <param name="AllowGrowth">Whether the card can be made stronger from here.</param>
    public sealed record DataShip(int CardId, UserCard? UserCard, bool AllowGrowth)
    {
        public DataShip(CardViewDataBase card) : this(card.CardId, card.UserCard, card.AllowGrowthOnDetail)
        {
        }
    }
}
