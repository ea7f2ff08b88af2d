namespace Velmo.Engine.Tests.Movies;

/// <summary>A movie for tests and measurements: soft colours that wander by fractions of a pixel, and a hard-edged sun above them.</summary>
internal static class MovingLight
{
    public static byte[] Make(int width, int height, int frames, int rate)
    {
        var writer = new MovieWriter(width, height, rate);
        for (int i = 0; i < frames; i++) writer.Add(Paint(width, height, i));
        return writer.ToArray();
    }

    public static MoviePicture Paint(int width, int height, int frame)
    {
        var rows = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                // Whole numbers: a sine may differ in its last bit from machine to machine.
                int across = x * 2 + frame * 3, up = y * 2 + frame;
                bool isSun = Square(x - width / 2 - frame) + Square(y - height / 2) < Square(height / 4);
                Span<byte> pixel = rows.AsSpan((y * width + x) * 4, 4);
                pixel[0] = isSun ? (byte)250 : Wave(across);
                pixel[1] = isSun ? (byte)220 : Wave(up + across / 2);
                pixel[2] = isSun ? (byte)120 : Wave(up * 2);
                pixel[3] = 255;
            }

        var picture = new MoviePicture(width, height);
        picture.Fill(rows);
        return picture;
    }

    private static int Square(int number) => number * number;

    private static byte Wave(int place) => (byte)(40 + Math.Abs(place % 320 - 160));
}
