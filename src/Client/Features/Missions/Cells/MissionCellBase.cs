namespace Velmo;

/// <summary>A row of a list of missions.</summary>
public abstract class MissionCellBase : ListViewItem
{
    private static readonly Color Golden = new(1, 0.918213f, 0.6933962f);

    [Part] private readonly UIPartsGauge progresGauge = null!;
    [Part] private readonly CustomText? progressText = null;
    [Part] private readonly CustomText missionText = null!;

    /// <summary>What glows while the reward waits.</summary>
    [Part] private readonly SceneObject[] completeLabelObj = null!;
    [Part] private readonly Graphic cellBaceImage = null!;

    public Action<MissionCellBase>? OnClick { get; set; }

    /// <summary>What it shows.</summary>
    public MissionViewData? Mission { get; private set; }

    public void SetProgress(int current, int max)
    {
        current = Math.Clamp(current, 0, max);
        progresGauge.Setup(current, max);
        progressText?.Content = $"{current:N0}/{max:N0}";
    }

    public void SetMissionContent(string text) => missionText.Content = text;

    public void SetCompleteLabel(bool isComplete)
    {
        foreach (SceneObject part in completeLabelObj) part.SetActive(isComplete);
        cellBaceImage.Color = isComplete ? Golden : Color.White;
    }

    /// <summary>To be bound to the row.</summary>
    public void OnClickCell() => OnClick?.Invoke(this);

    /// <summary>Call the base when you override it.</summary>
    internal virtual void Show(MissionViewData mission)
    {
        Mission = mission;
        SetProgress(mission.Progress, mission.Requirement);
        SetMissionContent(mission.Sentence);
        SetCompleteLabel(mission.IsComplete);
    }

    /// <summary>A copy above the list, to play with while the row shows what comes next.</summary>
    internal RectTransform Copy()
    {
        SceneObject above = this.GetComponentInParent<ListView>()!.SceneObject.Parent!;
        SceneObject copy = Templates.Create(GetType().Name, above);
        copy.GetComponent<MissionCellBase>()!.Show(Mission!);
        var place = (RectTransform)copy.Transform;
        place.AnchorMin = place.AnchorMax = new Vector2(0.5f);
        place.Size = RectTransform.Size;
        place.Position = RectTransform.Position;
        return place;
    }
}
