namespace Velmo;

/// <summary>Shows a card's picture in one way or another. Without any picture it draws nothing, and the show goes on.</summary>
public abstract class CardPainter : PicturePainter
{
    /// <summary>All of it.</summary>
    protected Texture? Picture { get; private set; }

    /// <summary>What lies behind the person. Where both layers are known, they move apart.</summary>
    protected Texture? Ground { get; private set; }

    protected Texture? Person { get; private set; }

    /// <summary>The eyes of the person, closed, and which part of the picture they are. Not everybody has open ones.</summary>
    public (Texture Eyes, Rect Place)? Blink { get; set; }

    public virtual void Show(Texture? picture, Texture? ground, Texture? person) => (Picture, Ground, Person) = (picture, ground, person);

    /// <summary>Closes the eyes for a moment, on a picture that stands upright.</summary>
    protected void DrawBlink(DrawList list, Vector3 middle, Vector2 size, float at, Material? material = null, ShaderValues? values = null)
    {
        float closed = Course.Smooth(Age, at, at + 0.05f) * (1 - Course.Smooth(Age, at + 0.11f, at + 0.19f));
        if (closed <= 0 || Blink is not { Eyes.IsDestroyed: false } blink) return;
        Vector2 corner = blink.Place.Min - new Vector2(0.5f), half = blink.Place.Size / 2;
        AddQuad(list, blink.Eyes, material, middle + new Vector3((corner + half) * size, 0), blink.Place.Size * size, 0, Color.White with { A = closed }, values);
    }
}
