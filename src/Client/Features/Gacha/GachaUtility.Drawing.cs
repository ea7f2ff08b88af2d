/*
 * Takes a draw from the press of its button to its results. Spin compares what the player owns
 * with the price and opens either the shortage dialog or the question; its OK sends the request. A
 * successful answer calls onDrawn and then fades through white to the animation screen, and
 * ShowResult later leads on to the result screen. Both screens are entered through Enter, which
 * hands them the response and the behaviour.
 */
namespace Velmo;

public static partial class GachaUtility
{
    private const float WhiteTime = 0.2f;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>One press of a draw's button: asks, draws and shows what came.</summary>
    /// <param name="onDrawn">The cards are the player's already, the show has not begun.</param>
    public static void Spin(MasterGacha gacha, MasterGachaBehavior behaviour, Action? onDrawn = null)
    {
        int price = behaviour.costResourceQuantity;
        int owned = GetHaveGachaResourceQuantity(behaviour.costResourceType, behaviour.costResourceId);
        // Owning exactly the price is enough: 300 of 300 asks, 299 of 300 opens the shortage
        // dialog.
        if (owned < price) ShowNotEnoughCurrencyDialog(price, owned, behaviour);
        else Ask();

        void Ask()
        {
            ShowUseCurrencyDialog(price, owned, gacha, behaviour, Draw);
            // Starts along with the question, whatever the player then answers.
            Manager.StartRoutine(ShowRehearsal.Play());
        }

        void Draw() => APIExecutor.Instance.Execute(
            new PutUserGachaAPI(new UserGachaRequest { userId = Player.RegistrationId, gachaId = gacha.id, gachaBehaviorId = behaviour.id }), call =>
            {
                // Any other state ends here, so onDrawn is not called and the screen stays as it
                // is.
                if (call.CurrentState != APIState.SuccessComplete) return;
                onDrawn?.Invoke();
                TransitionSpinAnimation(call.Response!, behaviour);
            }, errorDialogType: AfterErrorDetectionType.Ok);
    }

    /// <summary>
    /// Only displays the amounts it is given; whether they suffice has to be checked before, as
    /// Spin does.
    /// </summary>
    public static void ShowUseCurrencyDialog(int useCurrency, int nowCurrency, MasterGacha masterGacha, MasterGachaBehavior behaviour, Action onClickOK)
    {
        bool isTicket = behaviour.costResourceType == UserResource.RESOURCE_TYPE_GACHA_TICKET;
        // Tickets are named by their id, since there can be different ones. Whatever is neither a
        // ticket nor paid crystals, null included, is called by the general word for crystals.
        string currency = behaviour.costResourceType switch
        {
            UserResource.RESOURCE_TYPE_PAID_JEWEL => WordingManager.Get("WORD_PAID_JEWEL"),
            UserResource.RESOURCE_TYPE_GACHA_TICKET => UserResourceFactory.GetResourceName(behaviour.costResourceId, behaviour.costResourceType),
            _ => WordingManager.Get("WORD_JEWEL"),
        };
        var dialog = Manager.Show2ButtonDialog<UseCurrencyDialog>("WORD_PULL", "", "WORD_PULL", "WORD_CANCEL", onClickOK, null, DialogSize.Manual);
        dialog?.MessageBodyText?.SetWordingText("MSG_GACHA_SPIN", currency, useCurrency, masterGacha.name);
        dialog?.SetUp(
            useCurrency, nowCurrency, WordingManager.Get(isTicket ? "WORD_HAVE_TICKET" : "WORD_HAVE_JEWEL"), GetResourceIconName(behaviour.costResourceType));
    }

    public static void ShowNotEnoughCurrencyDialog(int useCurrency, int nowCurrency, MasterGachaBehavior behaviour)
    {
        // Completes both wording keys below, such as WORD_NOT_ENOUGH_TICKET and
        // MSG_NOT_ENOUGH_TICKET, so a search for a whole key does not lead here.
        string what = behaviour.costResourceType == UserResource.RESOURCE_TYPE_GACHA_TICKET ? "TICKET" : "CURRENCY";
        Manager.Show2ButtonDialog<NotEnoughCurrencyDialog>($"WORD_NOT_ENOUGH_{what}", $"MSG_NOT_ENOUGH_{what}", "", "WORD_CLOSE", null, null, DialogSize.Manual)
            ?.SetUp(useCurrency, nowCurrency, GetResourceIconName(behaviour.costResourceType), UserResourceFactory.GetResourceName(behaviour.costResourceId, behaviour.costResourceType));
    }

    /// <summary>Through white to the show of the cards, and on to the results.</summary>
    public static void TransitionSpinAnimation(UserGachaResponse response, MasterGachaBehavior behaviour)
    {
        // Whoever went elsewhere now would be left in the white.
        Manager.DisableTapScreen(response);
        Manager.WhiteOut(0, WhiteTime, () =>
        {
            // Taps are released with the same object that disabled them, and only when the white
            // is there.
            Manager.ReleaseTapScreen(response);
            Enter(MenuScreenType.GachaAnimation, response, behaviour);
        });
    }

    /// <summary>Where every show ends, also one that could not be played.</summary>
    public static void ShowResult(UserGachaResponse response, MasterGachaBehavior behaviour) => Enter(MenuScreenType.GachaResult, response, behaviour);

    private static void Enter(MenuScreenType screen, UserGachaResponse response, MasterGachaBehavior behaviour)
    {
        // The screen is changed first and then looked up to receive its data. That data must
        // arrive before the screen sets itself up, because the result screen reads both values
        // there without a null check.
        Manager.ChangeUIScreen(screen);
        Manager.GetLayerComponent<IGachaScreen>(screen)?.SetData(response, behaviour);
    }
}
