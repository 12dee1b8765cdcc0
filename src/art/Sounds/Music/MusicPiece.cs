/*
 * Selects the score that Soundtrack renders; the names enter its cache keys.
 */
namespace Talvo.Art.Sounds.Music;

public enum MusicPiece
{
    Hideout,
    Chase,
    Rooftops,
}
