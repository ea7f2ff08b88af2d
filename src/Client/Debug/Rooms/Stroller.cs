/*
 * Moves a networked figure across the floor and draws it as a note on the flat ground. The owner's
 * client walks it towards `Target`, which a tap sets; each client places the note from the
 * figure's position. Positions are in metres on X and Z, the note's in sheet units on X and Y.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Somebody who walks about, seen from above on the sheet of <see cref="MultiplayTest"/>.</summary>
public sealed class Stroller : Component, INetworkInstantiated
{
    private const float UnitsOfMeter = 34;
    private const float Speed = 1.6f;

    private Ellipse? note;

    /// <summary>Where the notes are drawn; none in other scenes.</summary>
    public static SceneObject? Ground { get; set; }

    /// <summary>Where one's own walks to.</summary>
    public Vector3 Target { get; set; }

    void INetworkInstantiated.OnInstantiated(CallInfo info)
    {
        // Starts as its own position, so the figure stands still until the first tap.
        Target = Transform.LocalPosition;
        if (!Ground.IsAlive()) return;
        note = Templates.Create("StrollerNote", Ground).GetComponent<Ellipse>()!;
        note.Fill = RoomTestRow.ColorOf(info.Sender.ActorNumber);
    }

    /// <summary>
    /// The reverse of the note's placing in `OnUpdate`: a tap 68 units to the right means 2 metres.
    /// </summary>
    public static Vector3 ToPlace(Vector2 onGround) => new Vector3(onGround.X, 0, onGround.Y) / UnitsOfMeter;

    protected override void OnUpdate()
    {
        // Copies of other players are not walked here; only their notes follow.
        if (SceneObject.GetComponent<NetworkView>() is { IsMine: true } && Target != Transform.LocalPosition)
        {
            Vector3 way = Target - Transform.LocalPosition;
            float step = Speed * Time.DeltaTime;
            // The last step lands exactly on the target. A full step would overshoot and make the
            // figure tremble around it.
            Transform.LocalPosition = way.Length() <= step ? Target : Transform.LocalPosition + (Vector3.Normalize(way) * step);
        }

        if (note.IsAlive()) note.RectTransform.AnchoredPosition = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Z) * UnitsOfMeter;
    }

    /// <summary>
    /// The note hangs under the ground, not under this object, so it has to be removed separately.
    /// </summary>
    protected override void OnDestroyed() => note.OrNone()?.SceneObject.Destroy();
}
