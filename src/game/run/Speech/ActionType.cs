namespace Talvo.Character;

/// <summary>The events that can trigger a voice line.</summary>
public enum ActionType
{
    NONE = 0,
    GAMESTART = 1,
    GAMEEND = 2,
    REVIVE = 3,
    JUMP = 4,
    USEABILITY = 5,
    YAKUZAKILL = 6,
    PICKUPPIGEON = 7,
    PICKUPBRIEFCASE = 8,
    AVOIDCAR = 9,
    SPEEDUPLANE = 10,
    SPRINGBOARD = 11,
    CARMODEEND = 12,
    CARMODE = 13,
    ANIMATEDLANEOBJECT = 14,
}
