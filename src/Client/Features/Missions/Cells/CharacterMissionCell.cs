/*
 * Shows a character mission as a row whose reward is one fixed rank point, not boxes from the
 * master data. Play lays a growing, fading copy over the list and keeps it in effectObj.
 * DestroyEffect removes that copy at the end of the motion, before the next one and together with
 * the row.
 */
namespace Velmo;

/// <summary>A mission with one singer. It pays a point of their rank.</summary>
public sealed class CharacterMissionCell : MissionCellBase
{
    private const float EffectTime = 0.2f, EffectScale = 1.5f;

    [Part] private readonly UIPartsItemThumbnail rewardThumbnail = null!;
    private SceneObject? effectObj;

    public void Setup(ViewData viewData) => Show(viewData);

    /// <summary>The reward was taken: a copy of the row grows and fades.</summary>
    public void Play()
    {
        DestroyEffect();
        RectTransform copy = Copy();
        effectObj = copy.SceneObject;
        CanvasGroup group = effectObj.AddComponent<CanvasGroup>();
        // The copy lies above the list and would otherwise catch touches meant for the rows.
        group.BlocksHits = false;
        group.FadeTo(0, EffectTime).With(Ease.Linear);
        // Growing and fading both take 0.2 seconds, so the copy has faded out when it is
        // destroyed.
        copy.ScaleTo(EffectScale, EffectTime).With(Ease.Linear).OnEnd(DestroyEffect);
    }

    public void DestroyEffect()
    {
        effectObj?.Destroy();
        effectObj = null;
    }

    internal override void Show(MissionViewData mission)
    {
        base.Show(mission);
        rewardThumbnail.SetUp(new UserResource(1, UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP, 0, 1));
        rewardThumbnail.VisibleInnerText = true;
        rewardThumbnail.Interactable = false;
    }

    protected override void OnDestroyed() => DestroyEffect();

    public sealed class ViewData(MasterCharacterMission master, UserCharacterMission? user, UserMissionStatus? status) : MissionViewData(
        UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION, master.id, master.characterMissionType, master.requirement, master.sentence, user?.progress,
        null, status)
    {
        public MasterCharacterMission MasterMissionData => master;

        public UserCharacterMission? UserMissionData => user;
    }
}
