using System.Globalization;

namespace Velmo;

/// <summary>Draws the scenes that the cards of a party play together.</summary>
public sealed class GetMultiLiveComboCutinAPI() : APICaller<EmptyRequest, UserMultiIngameCutins>(Endpoints.GetMultiLiveComboCutinAPI)
{
    private string query = "";

    protected override string Query => query;

    /// <summary>Names the party by its seats. The others are numbered from 2, whatever their seats: "?userId2=7&amp;userId3=9".</summary>
    /// <param name="userIds">Empty for an empty seat.</param>
    public void Setup(IEnumerable<string?> userIds)
    {
        string own = UserDataManager.Instance.GamedataId.ToString(CultureInfo.InvariantCulture);
        IEnumerable<string> others = userIds
            .Where(id => !string.IsNullOrEmpty(id) && id != own)
            .Select(static (id, index) => $"userId{index + 2}={Uri.EscapeDataString(id!)}");
        query = string.Join('&', others) is { Length: > 0 } party ? $"?{party}" : "";
    }

    protected override void OnSuccess(UserMultiIngameCutins response) => UserDataManager.Instance.UpdateComboCutin(response);
}
