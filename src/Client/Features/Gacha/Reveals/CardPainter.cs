namespace Velmo;

/// <summary>Shows a card's picture in one way or another. Without any picture it draws nothing, and the show goes on.</summary>
public abstract class CardPainter : PicturePainter
{
    /// <summary>All of it.</summary>
    protected Texture? Picture { get; private set; }

    /// <summary>What lies behind the person. Where both layers are known, they move apart.</summary>
    protected Texture? Ground { get; private set; }

    protected Texture? Person { get; private set; }

    public virtual void Show(Texture? picture, Texture? ground, Texture? person) => (Picture, Ground, Person) = (picture, ground, person);
}
