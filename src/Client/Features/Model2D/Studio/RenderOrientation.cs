/*
 * Chooses camera height, standing place and picture rotation for a shown person.
 */
namespace Velmo;

public enum RenderOrientation
{
    Landscape = 0,
    Portrait = 1,
}
