using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member's face in the colour of their seat.</summary>
public sealed class MultiLiveFace : Component
{
    private const float TurnTime = 0.35f;

    [Part] private readonly ShapeGraphic frameImage = null!;
    [Part] private readonly UIPartsThumbnail cardThumbnail = null!;
    private (int Card, string? Image) shown;

    /// <summary>A free seat has a colour of its own, and no face.</summary>
    public void Setup(in MultiLivePartyMember member)
    {
        bool isTaken = !string.IsNullOrEmpty(member.UserId);
        frameImage.Fill = (Color)ColorUtility.GetMultiLivePlayerColor(isTaken ? member.Index : -1);
        cardThumbnail.SceneObject.SetActive(isTaken);
        if (!isTaken || shown == (member.CardId, member.DefaultImage)) return;
        shown = (member.CardId, member.DefaultImage);
        if (MasterDataManager.Instance.GetMasterCard(member.CardId)?.assetbundleName is { } name)
            cardThumbnail.Load(AssetBundleNames.GetCharacterThumbnailName(), $"{name}_{AssetBundleNames.GetMemberCardDefaultImageName(member.DefaultImage)}");
        else LogUtility.LogError("MasterCardが見つからない. cardId.{0}", member.CardId);
    }

    /// <summary>They have just chosen a song.</summary>
    public void Turn()
    {
        Motion.KillAll(this);
        Motion.To(static () => 0f, way => Transform.LocalScale = new Vector3(MathF.Cos(way * 2 * MathF.PI), 1, 1), 1, TurnTime).Named(this).On(this);
    }
}
