namespace Velmo;

/// <summary>An edit lasts from the first opening until no way back leads here any more, also while cards lie over the screen.</summary>
public sealed partial class ScreenLayerDeckEdit
{
    /// <summary>All whose pictures may have been loaded here.</summary>
    private readonly HashSet<CardDeckCutOutViewDataBase> shownCards = [];

    private DeckEditing? editing;

    private bool IsEditing => editing is { IsOver: false };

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
            editing!.End();
            base.OnWillExit();
        }
    }

    /// <summary>The member menu goes on showing the main deck.</summary>
    protected override void OnExited()
    {
        if (IsEditing) return;
        int[] kept = [.. DeckUtility.GetMainDeckCards().Select(static card => card.id), .. deckListData.DeckDatas[deckListData.MainDeckIndex].MemberDatas.Select(static card => card.CardId)];
        foreach (CardDeckCutOutViewDataBase card in shownCards.Where(card => !kept.Contains(card.CardId))) card.DisposeAssetBundle();
        shownCards.Clear();
    }

    private void BeginEditing()
    {
        deckListData = new DeckListView.DeckListData();
        deckListData.UpdateData();
        foreach (CardDeckCutOutViewDataBase card in deckListData.DeckDatas.SelectMany(static deck => deck.MemberDatas)) Remember(card);
        editing = new DeckEditing(Save);
    }

    private void Remember(CardDeckCutOutViewDataBase card) => shownCards.Add(card);

    private void Save()
    {
        nameEditInputField.EndEdit(); // The window may close while a name is being written.
        _ = new DeckSaving(deckListData, DeckView.DeckData.ConvertDeckIndexToDeckId(deckListData.MainDeckIndex), static isSaved =>
        {
            if (isSaved && ScreenManager.ExistsInstance && Manager.IsActiveScreen(MenuScreenType.MemberTop))
                Manager.GetLayerComponent<ScreenLayerMemberTop>(MenuScreenType.MemberTop)!.ShowDeck();
        });
    }
}
