/*
 * Runs filling, copying out and edge repeating over brightness and both colours alike, for a
 * picture that must fit into the given blocks.
 */
namespace Velmo.Engine;

/// <summary>A picture as the coder keeps it: whole blocks of 16 × 16, the colours at half the size.</summary>
internal sealed class MoviePlanes(int columns, int rows)
{
    public MoviePlane Brightness { get; } = new(columns * 16, rows * 16);

    /// <summary>
    /// A picture 17 wide takes 2 columns: 9 of these 16 colour pixels are its own, the rest repeat
    /// the last.
    /// </summary>
    public MoviePlane Blue { get; } = new(columns * 8, rows * 8);

    public MoviePlane Red { get; } = new(columns * 8, rows * 8);

    public void Fill(MoviePicture picture)
    {
        Brightness.Fill(picture.Brightness, picture.Width, picture.Height);
        Blue.Fill(picture.Blue, picture.HalfWidth, picture.HalfHeight);
        Red.Fill(picture.Red, picture.HalfWidth, picture.HalfHeight);
    }

    public void CopyTo(MoviePicture picture)
    {
        Brightness.CopyTo(picture.Brightness, picture.Width, picture.Height);
        Blue.CopyTo(picture.Blue, picture.HalfWidth, picture.HalfHeight);
        Red.CopyTo(picture.Red, picture.HalfWidth, picture.HalfHeight);
    }

    /// <summary>
    /// Needed after each change of the pixels, since Fill leaves the borders as they were.
    /// </summary>
    public void RepeatEdges()
    {
        Brightness.RepeatEdges();
        Blue.RepeatEdges();
        Red.RepeatEdges();
    }
}
