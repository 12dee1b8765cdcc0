/*
 * Identifies bosses by item id under kind 0x22; the three lower bytes of Drosk are 1.
 */
namespace Talvo.Definitions;

public enum BossType : uint
{
    Drosk = 0x22_01_01_01,
}
