/*
 * Shows a rank as a stamp that drops onto the page. SetRank chooses letter and colours and hides
 * both variants; Play then lets the stamp land, while Skip puts it there at once, also in the
 * middle of a landing. SetRank has to come first, because the other two rely on the success flag
 * that it stores.
 */
namespace Velmo;

/// <summary>The rank that a live has earned: a large note head that lands with weight. The last of them lands softly.</summary>
public sealed class LiveResultRankStamp : Component
{
    /// <summary>
    /// Seconds of the landing, and the scale at which the stamp starts.
    /// </summary>
    private const float LandingTime = 0.3f, Height = 1.6f;

    /// <summary>Light, colour, and what surrounds the letter.</summary>
    private static readonly Dictionary<string, (string Light, string Full, string Edge)> Colors = new()
    {
        ["S"] = ("#FFCF4D", "#FFB000", "#D97A00"),
        ["A"] = ("#FF9CC4", "#FF5599", "#C92F75"),
        ["B"] = ("#4CE8DA", "#00C2B4", "#00857F"),
        ["C"] = ("#7FD3F7", "#33AAEE", "#1F74B8"),
    };

    [Part] private readonly SceneObject successRankObj = null!;
    [Part] private readonly SceneObject failedRankObj = null!;
    [Part] private readonly CustomText rankText = null!;
    [Part] private readonly Ellipse rankImage = null!;
    [Part] private readonly CanvasGroup landing = null!;
    private bool isSuccessRank;

    /// <summary>
    /// Every text but "D" counts as a success.
    /// </summary>
    public static bool IsSuccessRank(string rank) => rank != "D";

    /// <summary>Nothing is seen of it before it lands.</summary>
    public void SetRank(string rank)
    {
        isSuccessRank = IsSuccessRank(rank);
        successRankObj.SetActive(false);
        failedRankObj.SetActive(false);
        // "D" has no entry in the table, so letter and colours are left alone; ShowRank then shows
        // the failed object instead.
        if (!Colors.TryGetValue(rank, out (string Light, string Full, string Edge) colors)) return;
        rankText.Content = rank;
        rankText.OutlineColor = Color.Parse(colors.Edge);
        rankImage.Fill = new Gradient(Color.Parse(colors.Light), Color.Parse(colors.Full));
    }

    public void Play()
    {
        ShowRank();
        landing.Transform.LocalScale = new Vector3(Height, Height, 1);
        landing.Alpha = 0;
        // Shrinks from 1.6 to 1 in 0.3 seconds, and OutBack goes slightly past 1 before it
        // settles, which gives the landing its weight. The stamp is opaque after half that time.
        landing.Transform.ScaleTo(1, LandingTime).With(Ease.OutBack);
        landing.FadeTo(1, LandingTime / 2).With(Ease.Linear);
    }

    public void Skip()
    {
        ShowRank();
        // Running motions have to go before the end values are set, or they would move the stamp
        // away from them again.
        Motion.KillAll(landing.SceneObject);
        landing.Transform.LocalScale = Vector3.One;
        landing.Alpha = 1;
    }

    private void ShowRank()
    {
        // Exactly one of the two objects is active after this.
        successRankObj.SetActive(isSuccessRank);
        failedRankObj.SetActive(!isSuccessRank);
    }
}
