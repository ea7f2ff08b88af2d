/*
 * Fills a button from one way to draw: icon, price, number of cards and a remark in a balloon.
 * SetUp must run before a click, because OnClick passes on the behaviour remembered there. A way
 * that is open once a day is hidden while its last draw counts as today's, which is judged by the
 * user's record and the start of the game day.
 */
namespace Velmo;

/// <summary>A way to draw: how many cards, and for what.</summary>
public sealed class GachaSpinButtonCell : Component
{
    [Part] private readonly CustomText spinCountText = null!;
    [Part] private readonly CustomText costResourceQuantityText = null!;
    [Part] private readonly CustomImage costImage = null!;
    [Part] private readonly UIPartsBalloon balloon = null!;
    private MasterGachaBehavior? masterGachaBehavior;

    public Action<MasterGachaBehavior>? OnClickEvent { get; set; }

    /// <summary>Shows it, or hides it with its balloon.</summary>
    public bool Enable
    {
        get => SceneObject.ActiveSelf;
        set
        {
            // Showing the cell also shows the balloon, so whoever wants the cell without it must
            // switch the balloon off afterwards.
            SceneObject.SetActive(value);
            balloon.Enable = value;
        }
    }

    public void SetUp(MasterGachaBehavior behaviour)
    {
        masterGachaBehavior = behaviour;
        costImage.SpriteName = GachaUtility.GetResourceIconName(behaviour.costResourceType);
        costResourceQuantityText.Content = $"{behaviour.costResourceQuantity:N0}";
        bool isPaid = behaviour.costResourceType == UserResource.RESOURCE_TYPE_PAID_JEWEL;
        spinCountText.SetWordingText(isPaid ? "MSG_GACHA_SPIN_COUNT_PAID" : "MSG_GACHA_SPIN_COUNT", behaviour.spinCount);

        string remark = RemarkOf(behaviour);
        // True for a draw on any day, not just today, and only for the once-a-day kind.
        bool wasDrawn = behaviour.Type == GachaBehaviorEnum.once_a_day && UserDataManager.Instance.GetGacha(behaviour.gachaId, behaviour.id) is not null;
        Enable = !wasDrawn || !IsDrawnToday(behaviour);
        // Must follow Enable, whose setter overwrites the balloon. Someone who drew yesterday sees
        // the button again, but without its remark.
        balloon.Enable = remark.Length > 0 && !wasDrawn;
        if (remark.Length > 0) balloon.MessageText = WordingManager.Get(remark);
    }

    public void OnClick() => OnClickEvent?.Invoke(masterGachaBehavior!);

    /// <summary>
    /// The arm with the beginner condition has to stand before the plain one for the same type,
    /// which would otherwise take every case. An empty text means no balloon.
    /// </summary>
    private static string RemarkOf(MasterGachaBehavior behaviour) => behaviour.Type switch
    {
        GachaBehaviorEnum.over_rarity_3_once => "MSG_OVER_RARITY_3_ONCE",
        GachaBehaviorEnum.over_rarity_4_once when MasterDataManager.Instance.GetMasterGacha(behaviour.gachaId)?.Type == GachaTypeEnum.beginner => "MSG_ONCE_LIMITED",
        GachaBehaviorEnum.over_rarity_4_once => "MSG_OVER_RARITY_4_ONCE",
        GachaBehaviorEnum.once_a_day => "MSG_ONCE_A_DAY",
        _ => "",
    };

    /// <summary>A draw that lies more than a day ahead comes from a clock that was wrong.</summary>
    private static bool IsDrawnToday(MasterGachaBehavior behaviour)
    {
        long today = MasterDataManager.Instance.GameDayStart, twoDays = (long)TimeSpan.FromDays(2).TotalMilliseconds;
        // Times are in milliseconds, and the window runs from the start of today up to, but not
        // including, 172,800,000 later. A draw stamped 30 hours after that start still hides the
        // button; one stamped 50 hours after does not, so a wrong clock cannot lock it for long.
        return UserDataManager.Instance.GetGacha(behaviour.gachaId, behaviour.id) is { } last && last.lastSpinAt >= today && last.lastSpinAt < today + twoDays;
    }
}
