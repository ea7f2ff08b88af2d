namespace Velmo;

/// <summary>What the audience throws, and lets shine over the stage. Of all that others use at once five are seen; the others wait a moment, or are never seen.</summary>
public sealed partial class AvatarManager
{
    /// <summary>Seconds after which nobody remembers what something was for.</summary>
    public const float MaxEffectStackTime = 3;

    private const int MaxEffectCount = 5;
    private const float ThrowAngle = 30;

    private static readonly Vector3 farthest = new(20);

    private readonly List<SceneObject> playingEffects = [];
    private readonly Stack<StackItem> unusedItemStack = [];

    /// <summary>Effects of others that are still being fetched. Many may come within one frame.</summary>
    private int comingEffects;

    /// <summary>The player uses something.</summary>
    public void OnItemAction(int itemId, string message)
    {
        if (MasterDataManager.Instance.GetMasterVirtualItem(itemId) is not { } item || controller.VirtualCoinCache < item.costVirtualCoin) return;
        if (VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer?.State.CurrentPlayerBehaviour?.UseItem(item, message) != true) return;
        controller.VirtualCoinCache -= item.costVirtualCoin;
        List<VirtualLiveHistory> used = VirtualLiveController.UsageHistory.VirtualLiveHistories!;
        if (used.Find(it => it.id == itemId) is not { } known) used.Add(known = new VirtualLiveHistory { id = itemId });
        known.usedAt = TimeUtility.GetCurrentTimestamp();
    }

    /// <summary>Somebody uses something.</summary>
    /// <param name="message">What they say with it; empty is nothing.</param>
    public void UseItem(MasterVirtualItem item, string userName, Vector3 throwPosition, Vector3 spawnPosition, string message, bool isMine)
    {
        if (!isMine) spawnPosition = OnStage(spawnPosition);
        if (message.Length > 0) controller.ItemMessageView?.ViewMessage(userName, message, isMine);
        controller.MultiCheerInfoView?.LiveCheerView.UseItem(item, userName, isMine);
        if (isMine || playingEffects.Count + comingEffects < MaxEffectCount) Show(new StackItem(0, item, throwPosition, spawnPosition), isMine);
        else unusedItemStack.Push(new StackItem(Time.RealtimeSinceStartup, item, throwPosition, spawnPosition));
    }

    /// <summary>Crystals become coins, in the middle of a song.</summary>
    public void OnPurchaseItemDialog(MasterJewelBehavior way)
    {
        APIExecutor.Instance.Execute(
            new PostUserJewelBehaviorAPI(way.id), OnPurchaseItemAPI, null, AfterErrorDetectionType.Ok, AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: false);

        void OnPurchaseItemAPI(APICore<EmptyRequest, SuiteUserCommonResponse> finished)
        {
            if (finished.CurrentState != APIState.SuccessComplete || !controller.IsAlive()) return;
            controller.VirtualCoinCache += way.jewelBehaviorTypeQuantity; // Not the player's new sum: what has been thrown is paid for later.
            controller.VirtualLiveFrontView.UpdateCoin();
        }
    }

    /// <summary>Somebody in another room does something: one sees it from anywhere in the crowd.</summary>
    public void OnRecvOtherRoomAction(string userName, string userId, Multiplay.ActionParam action)
    {
        if (farAvatarGroup?.GetRandomActiveAvatar() is not { } place) return;
        if (action.actionType == Multiplay.ActionType.Item && MasterDataManager.Instance.GetMasterVirtualItem(action.actionId) is { } item) UseItem(item, VisitorText.NameOf(userName), place, action.vector, "", isMine: false);
        else if (action.actionType == Multiplay.ActionType.Stamp) controller.SpawnStamp(action.actionId, place + Vector3.UnitY);
    }

    /// <summary>Others can name any place. Nothing flies farther than anybody could throw it.</summary>
    private static Vector3 OnStage(Vector3 place) => float.IsFinite(place.LengthSquared()) ? Vector3.Clamp(place, -farthest, farthest) : default;

    private void Show(in StackItem use, bool isMine)
    {
        if (use.Item.EffectExpressionType == EffectExpressionType.flash_effect) SpawnItemAsync(use.Item, Vector3.Zero, isMine).Forget();
        else ThrowItem(use, isMine);
    }

    private void ThrowItem(in StackItem use, bool isMine)
    {
        ItemBall ball = Templates.Create("Core/VirtualLive/Prefab/ItemBall", root).GetComponent<ItemBall>()!;
        ball.SceneObject.SetLayer(LayerID.LivePV);
        ball.Setup(use.Item, (item, place, mine) => SpawnItemAsync(item, place, mine).Forget());
        ball.Throw(use.ThrowPosition, use.SpawnPosition, ThrowAngle, isMine);
        if (isMine) VirtualLiveSounds.PlayOnce("SE_VL_ITEM_USE", 0);
    }

    private async Task SpawnItemAsync(MasterVirtualItem item, Vector3 position, bool isMine)
    {
        int counted = isMine ? 0 : 1;
        comingEffects += counted;
        Template? template;
        try
        {
            template = await AssetBundleUtility.LoadOrDownloadAsset<Template>(AssetBundleNames.GetVirtualLiveItemBundleName(item.effectAssetbundleName), "fx_item");
        }
        finally
        {
            comingEffects -= counted;
        }

        if (template is null || !root.IsAlive()) return;
        VirtualLiveStageSettings settings = controller.vlResource.GetStageSettings(currentStageId ?? FirstStage);
        SceneObject effect = template.Create(controller.stage.Root);
        effect.SetLayer(LayerID.LivePV);
        effect.Transform.Position = position + new Vector3(0, settings.ItemBaseHeight, 0);
        effect.Transform.LocalScale *= settings.ItemBaseScale;
        if (!isMine) playingEffects.Add(effect);
        effect.AddComponent<ItemEffect>().Setup(() => DisposeEffect(effect));
        if (isMine) VirtualLiveSounds.PlayOnce(VirtualLiveSoundDefine.GetVirtualLiveItemSEDefine(item.id), 0);
    }

    /// <summary>One that waited may follow, the newest first. When even that is old, nobody remembers what they were for.</summary>
    private void DisposeEffect(SceneObject effect)
    {
        if (!playingEffects.Remove(effect) || !unusedItemStack.TryPop(out StackItem next)) return;
        if (Time.RealtimeSinceStartup - next.UsedTime <= MaxEffectStackTime) Show(next, isMine: false);
        else unusedItemStack.Clear();
    }

    private readonly record struct StackItem(double UsedTime, MasterVirtualItem Item, Vector3 ThrowPosition, Vector3 SpawnPosition);
}
