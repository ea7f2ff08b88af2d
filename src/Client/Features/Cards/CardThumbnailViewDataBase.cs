using Velmo.Multiplay;

namespace Velmo;

/// <summary>A card as a thumbnail shows it.</summary>
public class CardThumbnailViewDataBase : CardViewDataBase
{
    public CardThumbnailViewDataBase(UserCard? userCard) : base(userCard)
    {
    }

    public CardThumbnailViewDataBase(UserResource resource) : base(resource)
    {
    }

    public CardThumbnailViewDataBase(in MultiLivePartyMember member) : base(member)
    {
    }

    /// <summary>The number below the card.</summary>
    public enum DispParamType
    {
        Level = 0,
        TotalPower = 1,
        SkillLevel = 2,
    }

    public DispParamType ParamType { get; set; }
}
