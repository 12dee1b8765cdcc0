/*
 * Holds the start and length of a pickup's flight, from which its position is interpolated. Being
 * a struct, a copy taken from a list must be written back after CurrentDuration changes.
 */
using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Character;

public partial class Vacuum
{
    /// <summary>A pickup that is being attracted.</summary>
    private struct LoAndOffset(LaneObjectPickup lo, Vector3 startPosition, float duration, Transform mesh)
    {
        public readonly LaneObjectPickup Lo = lo;
        public readonly Vector3 StartPosition = startPosition;
        public readonly float Duration = duration;
        public readonly Transform MeshRenderTrans = mesh;

        /// <summary>Height of the mesh above the pickup's origin.</summary>
        public readonly float YOffset = mesh.LocalPosition.Y;
        public float CurrentDuration;

        /// <summary>
        /// A pickup caught exactly at the vacuum has duration 0; it counts as arrived, which avoids
        /// dividing zero by zero.
        /// </summary>
        public readonly float Progress => Duration > 0 ? CurrentDuration / Duration : 1;
    }
}
