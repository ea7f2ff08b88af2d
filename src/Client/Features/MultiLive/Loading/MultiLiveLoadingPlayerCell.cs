/*
 * Shows how far one member's download has come. Setup fills the cell and empties the bar,
 * UpdateProgress then raises it, and the loading screen finds the right cell by UserId.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>How much of the live a member has. Each is a string that is being tuned.</summary>
public sealed class MultiLiveLoadingPlayerCell : Component
{
    [Part] private readonly PlayerNameText nameText = null!;
    [Part] private readonly MultiLiveFace face = null!;
    [Part] private readonly UIPartsGauge progressBar = null!;
    [Part] private readonly Box fillImage = null!;
    [Part] private readonly CustomText progressPercentText = null!;

    public string UserId { get; private set; } = "";

    public void Setup(in MultiLivePartyMember member)
    {
        UserId = member.UserId ?? "";
        SceneObject.SetActive(UserId.Length > 0);
        // A free seat is hidden, and the rest of the cell stays untouched.
        if (UserId.Length == 0) return;
        face.Setup(member);
        fillImage.Fill = (Color)ColorUtility.GetMultiLivePlayerColor(member.Index);
        nameText.Show(member.UserName);
        // Emptied directly, because UpdateProgress takes the larger of old and new and could not
        // bring a full bar back to 0.
        progressBar.Setup(0f);
        UpdateProgress(0);
    }

    /// <summary>The bar never moves back.</summary>
    public void UpdateProgress(float progress)
    {
        // A late 0.25 after 0.5 leaves the bar at 50%. The text is rounded down, so 0.999 reads
        // 99% and 100% appears only when the bar is full.
        float shown = Math.Max(progressBar.FillAmount, Math.Clamp(progress, 0, 1));
        progressBar.Setup(shown);
        progressPercentText.Content = string.Create(CultureInfo.InvariantCulture, $"{MathF.Floor(shown * 100):F0}%");
    }
}
