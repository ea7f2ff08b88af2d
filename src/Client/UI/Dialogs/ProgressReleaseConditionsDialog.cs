namespace Velmo;

/// <summary>Tells what must be done to unlock something, and how much of it is done.</summary>
public sealed class ProgressReleaseConditionsDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText conditionsText = null!;
    [Part] private readonly CustomText progressText = null!;
    [Part] private readonly UIPartsGauge progressBar = null!;

    public void Setup(string conditions, int progressNow, int progressMax)
    {
        conditionsText.Content = conditions;
        progressText.Content = $"{progressNow}/{progressMax}";
        progressBar.Setup(progressNow, progressMax);
    }
}
