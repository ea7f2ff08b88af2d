namespace Velmo;

/// <summary>A card on its way through special training: from the question before it to the show and the result.</summary>
public sealed class SpecialTrainingCardInfo
{
    /// <summary>The highest level before the training.</summary>
    public int BeforeMaxLevel { get; set; }

    /// <summary>The total power before the training.</summary>
    public int BeforePower { get; set; }

    public int CardId { get; set; }

    /// <summary>As it was before the training, until the show has ended; then as it is now.</summary>
    public required UserCard UserCard { get; set; }

    public required MasterCard MasterCard { get; set; }

    /// <summary>Those of the show, when somebody has them already. The show releases them.</summary>
    public CardPictures? Pictures { get; set; }
}
