/*
 * Shows one line of a ranking: name, points and colour. Setup remembers whom it last showed, and
 * compares ids with that to tell a newcomer, who slides in, from a user whose score alone is
 * updated. A null ranking hides the line and forgets the user, so whoever comes next slides in
 * again.
 */
using System.Globalization;

namespace Velmo;

public sealed class CheerRankingTextView : Component
{
    private const float SlideTime = 0.2f, SlideWidth = 200;

    /// <summary>One's own name, wherever cheers are told of.</summary>
    internal static readonly Color Own = Color.Parse("#ffdd55");

    private static readonly Color others = Color.Parse("#ddddee");

    [Part] private readonly CustomText userName = null!, userPoint = null!;
    [Part] private readonly CanvasGroup canvasGroup = null!;
    private UserRanking? currentUserRanking;

    /// <summary>Somebody new slides in; whoever stays only gets their points.</summary>
    /// <param name="ranking">None for a rank that nobody has yet.</param>
    public void Setup(UserRanking? ranking)
    {
        // Has to be worked out before currentUserRanking is overwritten, or nobody would ever be
        // new.
        bool isNew = ranking is not null && ranking.userId != currentUserRanking?.userId;
        currentUserRanking = ranking;
        SceneObject.SetActive(ranking is not null);
        userName.Content = VisitorText.NameOf(ranking?.name);
        userName.Color = ranking is { isOwn: true } ? Own : others;
        userPoint.Content = ranking?.score.ToString(CultureInfo.InvariantCulture) ?? "";
        if (isNew) Motion.To(static () => 0f, Show, 1, SlideTime).On(this);
    }

    public void FadeOut(float duration)
    {
        if (currentUserRanking is not null) canvasGroup.FadeTo(0, duration);
    }

    private void Show(float share)
    {
        // At share 0 the line is 200 off along x and invisible, at 0.5 it is 100 off, at 1 it is
        // in place.
        canvasGroup.Transform.LocalPosition = new Vector3((1 - share) * SlideWidth, 0, 0);
        canvasGroup.Alpha = share;
    }
}
