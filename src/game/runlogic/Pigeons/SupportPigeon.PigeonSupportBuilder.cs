/*
 * Collects optional values for a pigeon through chained setters and turns them into a
 * SupportPigeon in Build. Each setter stores its argument and returns the same builder, so calls
 * can come in any order and a later call replaces an earlier one. Build resolves each value
 * separately: the one set here, then the prototype's, then a default. The prototype is read in
 * Build, not when it is set.
 */
using System.Numerics;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;

namespace Talvo.GameLogic;

public partial class SupportPigeon
{
    /// <summary>Builds a pigeon. Unset values are taken from the prototype.</summary>
    public class PigeonSupportBuilder
    {
        private SceneObject? _prefab;
        private SceneObject? _calloutPrefab;
        private SceneObject? _progressPrefab;
        /// <summary>
        /// Nullable so that an explicit zero, or false in the flags below, differs from a value
        /// that was never set.
        /// </summary>
        private Vector3? _offSet;
        private PigeonType? _type;
        private string? _laneObjectName;
        private float? _duration;
        private float? _distance;
        private bool? _canBePickup;
        private bool? _isDestroyer;
        private SupportPigeon? _prototype;

        public PigeonSupportBuilder Prototype(SupportPigeon? prototype)
        {
            _prototype = prototype;
            return this;
        }

        /// <summary>
        /// Passing null has the same effect as not calling this, so a prototype's prefab cannot be
        /// removed this way.
        /// </summary>
        public PigeonSupportBuilder Prefab(SceneObject? prefab)
        {
            _prefab = prefab;
            return this;
        }

        public PigeonSupportBuilder CalloutPrefab(SceneObject? calloutPrefab)
        {
            _calloutPrefab = calloutPrefab;
            return this;
        }

        public PigeonSupportBuilder ProgressPrefab(SceneObject? progressPrefab)
        {
            _progressPrefab = progressPrefab;
            return this;
        }

        public PigeonSupportBuilder Offset(Vector3 offset)
        {
            _offSet = offset;
            return this;
        }

        public PigeonSupportBuilder Type(PigeonType type)
        {
            _type = type;
            return this;
        }

        /// <summary>
        /// Null keeps the prototype's name, but an empty string replaces it and counts as missing
        /// in Build's check.
        /// </summary>
        public PigeonSupportBuilder LaneObjectName(string? laneObjectName)
        {
            _laneObjectName = laneObjectName;
            return this;
        }

        public PigeonSupportBuilder Duration(float duration)
        {
            _duration = duration;
            return this;
        }

        public PigeonSupportBuilder Distance(float distance)
        {
            _distance = distance;
            return this;
        }

        public PigeonSupportBuilder CanBePickup(bool canBePickup)
        {
            _canBePickup = canBePickup;
            return this;
        }

        public PigeonSupportBuilder SetDestroyerPigeon(bool isDestroyer)
        {
            _isDestroyer = isDestroyer;
            return this;
        }

        /// <summary>Logs an error for a pickup pigeon without a lane object, since it could never spawn.</summary>
        public SupportPigeon Build()
        {
            // With a prototype duration of 10, for example, Duration(0) gives 0 and leaving the
            // call out gives 10; without either, the result is 0.
            var pigeon = new SupportPigeon(
                _prefab ?? _prototype?.Prefab,
                _calloutPrefab ?? _prototype?.CallOutPrefab,
                _progressPrefab ?? _prototype?.ProgressPrefab,
                _offSet ?? _prototype?.OffSet ?? default,
                _type ?? _prototype?.Type ?? PigeonType.PigeonMurtle,
                _laneObjectName ?? _prototype?.LaneObjectName,
                _duration ?? _prototype?.Duration ?? 0,
                _distance ?? _prototype?.Distance ?? 0,
                _canBePickup ?? _prototype?.CanBePickup ?? false,
                _isDestroyer ?? _prototype?.IsDestroyer ?? false
            );
            // Checked on the finished pigeon because both values may come from the prototype. The
            // pigeon is returned even after the error.
            if (pigeon.CanBePickup && string.IsNullOrEmpty(pigeon.LaneObjectName))
                Log.Error("Support is pickupable, but have no laneobject name");
            return pigeon;
        }
    }
}
