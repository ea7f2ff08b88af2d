/*
 * Prepares the faces of a party in advance and puts the right one, with number and colour, on a
 * sliding notice. Setup takes the members, Load fetches their pictures, and derived classes then
 * call Show with a seat.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A notice about a member of the party, with their face and their number.</summary>
public abstract class BaseMultiTextView : SlidingNotice
{
    [Part] private readonly PartyFace thumbnail = null!;
    [Part] private readonly SpriteRenderer playerRenderer = null!;

    /// <summary>
    /// The key is the member's Index, the same number that Show gets as the seat.
    /// </summary>
    private readonly Dictionary<int, Sprite?> thumbnailDict = [];

    /// <summary>A number for each seat.</summary>
    public Sprite[] PlayerSprites { get; set; } = [];

    protected MultiLivePartyMember[] Members { get; private set; } = [];

    public void Setup(MultiLiveBootData bootData)
    {
        Members = bootData.MultiLivePartyInfo.Members ?? [];
        thumbnailDict.Clear();
        Setup();
    }

    public virtual void Load()
    {
        // An ActorNum of -1 is passed over; Show then finds no entry for that seat and sets a null
        // picture.
        foreach (MultiLivePartyMember member in Members)
            if (member.ActorNum != -1) thumbnailDict[member.Index] = PartyLooks.LoadPicture(member);
    }

    protected void Show(int seat)
    {
        playerRenderer.Sprite = Pick(PlayerSprites, seat);
        (thumbnail.Picture, thumbnail.FrameColor) = (thumbnailDict.GetValueOrDefault(seat), (Color)ColorUtility.GetMultiLivePlayerColor(seat));
        Show();
    }

    protected override void Fade(float alpha)
    {
        base.Fade(alpha);
        // The face has an alpha of its own and would stay visible if only the base faded.
        thumbnail.Alpha = alpha;
    }
}
