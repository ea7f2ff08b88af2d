/*
 * Draws a small stage from the points that DanceFormation gives for the song. SetDancerCount lays
 * out the dots, and SetJoin and SetFormationPoint then follow each change of deck or places.
 */
namespace Velmo;

/// <summary>The stage below a card, with the place of its singer.</summary>
public sealed class DeckDanceFormationCell : Component
{
    [Part] private readonly SceneObject joinDisplay = null!;
    [Part] private readonly SceneObject notJoinDisplay = null!;
    [Part] private readonly Ellipse[] formationPointImages = null!;

    public void SetDancerCount(int dancerCount)
    {
        ReadOnlySpan<Vector2> points = DanceFormation.PointsOf(dancerCount);
        for (int i = 0; i < formationPointImages.Length; i++)
        {
            formationPointImages[i].SceneObject.SetActive(i < dancerCount);
            // For a count outside 1 to 5 there are no points, so the dots keep the positions they
            // had.
            if (i < points.Length) formationPointImages[i].RectTransform.AnchoredPosition = points[i];
        }
    }

    public void SetJoin(bool isJoin)
    {
        joinDisplay.SetActive(isJoin);
        notJoinDisplay.SetActive(!isJoin);
    }

    public void SetFormationPoint(int pointIndex)
    {
        // Repaints all dots, so the one marked before turns navy and small again.
        for (int i = 0; i < formationPointImages.Length; i++)
        {
            formationPointImages[i].Fill = (Color)(i == pointIndex ? ColorUtility.COLOR_PINK : ColorUtility.COLOR_NAVY);
            formationPointImages[i].Transform.LocalScale = new Vector3(i == pointIndex ? 1.3f : 1);
        }
    }
}
