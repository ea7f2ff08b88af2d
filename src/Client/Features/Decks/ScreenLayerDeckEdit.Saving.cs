namespace Velmo;

/// <summary>An edit lasts from the first opening until no way back leads here any more, also while cards lie over the screen.</summary>
public sealed partial class ScreenLayerDeckEdit
{
    /// <summary>All whose pictures may have been loaded here.</summary>
    private readonly HashSet<CardDeckCutOutViewDataBase> shownCards = [];

    private bool isEditing;

    protected override void OnWillExit()
    {
        if (Manager.WillComeBack)
        {
            if (Manager.GetNextUIScreenType() == MenuScreenType.PlayerProfile) Save(); // There one looks at the deck again.
            base.OnWillExit();
        }
        else if (deckListData.ExistsDesabledSaveDeck())
        {
            ScreenWillExitDone(WillExitBehaviourStatus.None);
            DeckUtility.ShowNotSavedDeckDialog(Leave, () => ScreenWillExitDone(WillExitBehaviourStatus.Cancel));
        }
        else
        {
            Leave();
        }

        void Leave()
        {
            EndEditing();
            base.OnWillExit();
        }
    }

    protected override void OnExitScene() => EndEditing();

    /// <summary>The member menu goes on showing the main deck.</summary>
    protected override void OnExited()
    {
        if (isEditing) return;
        int[] kept = [.. DeckUtility.GetMainDeckCards().Select(static card => card.id), .. deckListData.DeckDatas[deckListData.MainDeckIndex].MemberDatas.Select(static card => card.CardId)];
        foreach (CardDeckCutOutViewDataBase card in shownCards.Where(card => !kept.Contains(card.CardId))) card.DisposeAssetBundle();
        shownCards.Clear();
    }

    private void BeginEditing()
    {
        deckListData = new DeckListView.DeckListData();
        deckListData.UpdateData();
        foreach (CardDeckCutOutViewDataBase card in deckListData.DeckDatas.SelectMany(static deck => deck.MemberDatas)) Remember(card);
        isEditing = true;
        Manager.OnChangeUILayer += OnChangeUILayer;
        Screen.Closing += EndEditing;
    }

    private void Remember(CardDeckCutOutViewDataBase card) => shownCards.Add(card);

    /// <summary>The menu leads home from everywhere.</summary>
    private void OnChangeUILayer(MenuScreenType screen)
    {
        if (screen == MenuScreenType.Home) EndEditing();
    }

    private void EndEditing()
    {
        if (!isEditing) return;
        isEditing = false;
        Manager.OnChangeUILayer -= OnChangeUILayer;
        Screen.Closing -= EndEditing;
        Save();
    }

    private void Save() => _ = new DeckSaving(deckListData, DeckView.DeckData.ConvertDeckIndexToDeckId(deckListData.MainDeckIndex), static isSaved =>
    {
        if (isSaved && ScreenManager.ExistsInstance && Manager.IsActiveScreen(MenuScreenType.MemberTop))
            Manager.GetLayerComponent<ScreenLayerMemberTop>(MenuScreenType.MemberTop)!.ShowDeck();
    });
}
