/*
 * Builds the fight's templates: the boss, a carrier with the escort's places, and one pigeon for
 * each plumage. AddTo fetches the models, effects and material before it builds, because the build
 * methods read them from fields. The boss gets his launchers and cannon as children of the body,
 * so they follow his poses. The carrier animates empty slots, while the pigeon templates bring
 * their own flying, attack and damage clips. Warning times from BossWeapons set the length of the
 * attack moves.
 */
using Talvo.Art.Bosses;
using Talvo.Art.Sounds;
using Talvo.Bosses;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Building;
using Talvo.Content.Cinematics;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Effects;
using Talvo.Content.Gear.Pigeons;
using Talvo.Effects;
using static Talvo.Content.Bosses.BossParts;
using static Talvo.Content.Building.TemplateParts;
using static Talvo.Content.Cinematics.Keyframes;

namespace Talvo.Content.Bosses;

/// <summary>The views of the boss and of the escort.</summary>
internal sealed class BossTemplates : IContentProvider
{
    public const string Boss = "Drosk";
    public const string Carrier = "Escort";

    /// <summary>Seconds for which a pigeon that was shot tumbles before it is hidden.</summary>
    private const float TumbleSeconds = 1;

    private BossModels _models = null!;
    private EffectFactory _effects = null!;
    private Material _material = null!;

    /// <summary>
    /// A name's position in this sequence is the kind that Select passes to BuildPigeon.
    /// </summary>
    public static IEnumerable<string> Pigeons => Enumerable.Range(0, BossModels.PigeonKinds).Select(kind => $"Escort pigeon {kind}");

    public async Task AddTo(ContentBuilder content)
    {
        (_models, _effects) = (await content.Of<BossModels>(), await content.Of<EffectFactory>());
        _material = (await content.Of<LaneObjectMaterials>()).Figure;
        foreach (var template in (SceneObject[])[BuildBoss(), BuildCarrier(), .. Pigeons.Select(BuildPigeon)])
            content.Bundle("common").Add(template);
    }

    /// <summary>The boss flies backwards, to face the runner.</summary>
    private SceneObject BuildBoss()
    {
        var view = SceneObject.Template(Boss).Add<TalvoBossView>();
        var model = AddPoint("Model", view.Transform);
        // Only the model is turned. The view keeps the direction of the run, so camera offsets
        // with a negative z lie on the runner's side.
        model.LocalEulerAngles = new(0, 180, 0);
        view.BossAnimator = model.SceneObject.Add<Animator>();
        // The clips are made with an empty root, so the animator has to sit on the direct parent
        // of "Body".
        view.BossAnimator.Controller = CreateBossController();
        var body = _models.AddBoss(model);
        view._target = AddPoint("Target", body, new(0, 0.2f, 0.7f)).SceneObject.Add<TalvoWeaponTarget>();
        // Index 0 holds damage level 1 and index 2 the worst, all still inactive.
        view._vfxSmokeLevels = [.. Enumerable.Range(1, BossModels.WorstDamage).Select(level => _models.AddDamage(body, level))];
        AddLaunchers(view, body);
        AddCannon(view, body);

        // A close-up while the cannon charges, then back behind the escort for the shot.
        var eye = Ease(
            (0, new(0.9f, -0.5f, -6)),
            (BossWeapons.RayWarning - 0.3f, new(0.5f, -0.4f, -5.2f)),
            (BossWeapons.RayWarning, new(0, -0.9f, -14))
        );
        // The shot lasts exactly as long as the warning. In its last 0.3 s the camera drops back
        // from 5.2 m to 14 m.
        view._camera = AddActionCamera(
            "Attack camera",
            view.Transform,
            AddPoint("Aim", view.Transform, new(0, -0.1f, 0)),
            BossWeapons.RayWarning,
            eye
        );
        return view.SceneObject;
    }

    private static AnimatorController CreateBossController()
    {
        // Three of Hover's 2 s cycles. The taunts end in Hover again, so the last frame meets the
        // first; a different length must also be a multiple of 2 s.
        const float loop = 6;
        var (controller, layer) = (new AnimatorController { Name = Boss }, new AnimatorLayer());
        controller.Parameters.AddRange([new("ForwardMotion", ParameterKind.Float), new("DamageTrigger", ParameterKind.Trigger)]);
        controller.Layers.Add(layer);

        // Has no clip of its own, because the blend below supplies the motion.
        var hover = layer.State("Hover", null);
        var taunting = BossPose.Sequence(
            (0, BossPose.Hover),
            (1.6f, BossPose.ShakeFists),
            (2.5f, BossPose.Hover),
            (4.4f, BossPose.Roar),
            (5.3f, BossPose.Hover)
        );
        hover.Blend = new() { ParameterX = "ForwardMotion" };
        // The three clips differ only in the body's pitch, by 24 degrees a step. They share length
        // and taunts, so a blend between them mixes poses of the same moment.
        foreach (var lean in (int[])[-1, 0, 1])
        {
            var clip = new AnimationClip
            {
                Name = $"Hover {lean}",
                Length = loop,
                Loops = true,
            };
            hover.Blend.Clips.Add(
                (BossModels.Animate(clip, "", at => taunting(at) with { Body = taunting(at).Body + new Vector3(24 * lean, 0, 0) }), lean, 0)
            );
        }
        var hit = layer.State(
            "Hit",
            BossModels.Animate(new() { Name = "Hit", Length = 1.3f }, "", BossPose.Sequence((0, BossPose.Flail), (0.6f, BossPose.Roar)))
        );
        // Damage interrupts any state within 0.05 s; after the hit the boss fades back to hovering
        // over 0.25 s.
        layer.FromAnyStateTo(hit.Then(hover, 0.25f), 0.05f, new Condition("DamageTrigger", Comparison.Set));
        return controller;
    }

    private void AddLaunchers(TalvoBossView view, Transform body)
    {
        var (rack, mesh) = (AddPoint("Launchers", body), BossGear.BuildLauncher().ToMesh("Launcher"));
        view._primaryWeaponSlots = [AddLauncher(-1), AddLauncher(1)];
        // Has to come after the launchers are added, because AddDeployment makes tracks only for
        // the children that it finds.
        view.PrimaryWeaponAnimator = AddDeployment(rack);

        TalvoWeaponSlot AddLauncher(int side)
        {
            var launcher = AddMesh($"Launcher {side}", rack, mesh, _material, new(side * 0.95f, 0.6f, -0.05f));
            // Tips the launchers outwards, mirrored by side.
            launcher.LocalEulerAngles = new(-12, 0, side * -24);
            var slot = AddPoint("Slot", launcher, new(0, 0.6f, 0.4f)).SceneObject.Add<TalvoWeaponSlot>();
            slot._mirrorWeaponX = side > 0;
            return slot;
        }
    }

    private void AddCannon(TalvoBossView view, Transform body)
    {
        var mount = AddPoint("Cannon mount", body);
        var cannon = AddMesh("Cannon", mount, BossGear.BuildCannon().ToMesh("Cannon"), _material, new(0, -0.22f, 0.42f));
        // The slot sits at the cannon's far end and is its child, so it shrinks and grows with the
        // cannon.
        view._secondaryWeaponSlots = [AddPoint("Slot", cannon, new(0, 0, BossGear.CannonLength)).SceneObject.Add<TalvoWeaponSlot>()];
        view.SecondaryWeaponAnimator = AddDeployment(mount);
    }

    /// <summary>Adds an animator that hides the weapons in the body, and deploys them with an overshoot.</summary>
    private static Animator AddDeployment(Transform weapons)
    {
        // Nearly nothing, but not zero, which keeps the transform invertible.
        const float hidden = 0.001f;
        var animator = weapons.SceneObject.Add<Animator>();
        // Activate grows the weapons to 125% at 0.25 s and settles them at full size at 0.4 s.
        animator.Controller = PigeonModel.Controller(
            Scaling("Deactivate", Curve.Linear((0, hidden))),
            Scaling("Activate", Curve.Smooth((0, hidden), (0.25f, 1.25f), (0.4f, 1)))
        );
        return animator;

        AnimationClip Scaling(string name, Curve scale)
        {
            var clip = new AnimationClip { Name = name, Length = 0.4f };
            // The tracks address the weapons by name, so siblings need different names, such as
            // "Launcher -1" and "Launcher 1".
            foreach (var weapon in weapons.Children)
                clip.Tracks.Add(ClipTrack.Of<Transform>(weapon.Name, nameof(Transform.LocalScale), scale, scale, scale));
            return clip;
        }
    }

    private static SceneObject BuildCarrier()
    {
        var view = SceneObject.Template(Carrier).Add<BossPigeonMainView>();
        view._bossPigeonSlots = [.. Formation.Select((place, index) => AddSlot(AddPoint($"Place {index}", view.Transform, place), index))];
        return view.SceneObject;
    }

    /// <summary>For an attack, the pigeon rolls to the middle of the road.</summary>
    private static BossPigeonMainView.BossPigeonSlot AddSlot(Transform place, int index)
    {
        // Inwards is 1 for a place on the left and -1 for one on the right, and mirrors the moves
        // and cameras below.
        var (slot, inwards) = (AddPoint("Slot", place), -MathF.Sign(place.LocalPosition.X));
        // Whole cycles fit into the 3 s, so the loop is seamless. The index doubles the sideways
        // speed for places 1 and 3 and the vertical speed for 2 and 3, so all four pigeons drift
        // differently.
        var idle = new AnimationClip
        {
            Name = "Idle",
            Length = 3,
            Loops = true,
        }
            .Move(slot.Name, at => new(0.08f * Wave(at * (1 + index % 2), 1 / 3f), 0.1f * Wave(at * (1 + index / 2), 1 / 3f), 0))
            .Rotate(slot.Name, _ => default);
        // The slot moves relative to its place, so the place is subtracted. For place 0 at (-2,
        // 0.65, 0.6) this gives (1.3, -0.85, -0.6), which ends 0.7 m left of the middle.
        var firingPoint = new Vector3(-0.7f * inwards, -0.2f, 0) - place.LocalPosition;
        // The pigeon arrives just as the warning ends, after one full roll, so it is upright
        // again.
        var attack = new AnimationClip { Name = "Attack", Length = BossWeapons.BoltWarning }
            .Move(slot.Name, Ease((0, default), (BossWeapons.BoltWarning, firingPoint)))
            .Rotate(slot.Name, Ease((0, default), (BossWeapons.BoltWarning, new(0, 0, -360 * inwards))));
        var animator = place.SceneObject.Add<Animator>();
        animator.Controller = PigeonModel.Controller(idle, attack);
        // Replaces the blend time of the first any-state transition that PigeonModel.Controller
        // has set up.
        animator.Controller.Layers[0].FromAnyState[0].Duration = 0.5f;
        // The attack camera looks at the slot and so follows the pigeon. The hit camera looks at
        // the fixed place, which lets the tumbling pigeon leave the picture.
        return new()
        {
            Slot = slot,
            ParentAnimator = animator,
            AttackCamera = AddActionCamera(
                "Attack camera",
                place,
                slot,
                seconds: 1,
                Ease((0, new(0.5f * inwards, 0.2f, -3)), (1, new(inwards, 0, -4)))
            ),
            HitCamera = AddActionCamera(
                "Hit camera",
                place,
                place,
                TumbleSeconds,
                Ease((0, new(1.1f * inwards, 0.3f, -2.2f)), (TumbleSeconds, new(1.7f * inwards, 0, -3)))
            ),
        };
    }

    private SceneObject BuildPigeon(string name, int kind)
    {
        // AddPigeon needs a parent, but the pigeon itself must be the template's root, so it is
        // instantiated on its own and given the name again.
        var template = Objects.Instantiate(_models.AddPigeon(SceneObject.Template(name).Transform, kind).SceneObject);
        template.Name = name;
        template.Add<TalvoWeaponTarget>();
        var view = template.Add<BaseBossPigeonView>();
        view._weaponSlot = AddPoint("Weapon slot", template.Transform, new(0, 0.25f, 0.3f)).SceneObject.Add<TalvoWeaponSlot>();
        // The wait equals the length of the fall below, so the tumble can play to its end.
        view._weaponSlot.SceneObject.Add<TargetFxEventManager>().Add(TargetFxEvents.OnHit, new FXActionAwait { _await = TumbleSeconds });

        // The pigeon is knocked up and then drops out of the frame.
        var damage = template.Get<Animator>()!.Controller!.Layers[0].States[2].Clip!;
        // The body rises to about 0.29 m at 0.26 s, is back at its old height at 0.52 s and is 2 m
        // below it at the end. These two tracks replace the first two of the damage clip, which
        // must be the body's movement and rotation in that order; its other tracks stay.
        var fall = new AnimationClip { Name = damage.Name, Length = TumbleSeconds }
            .Move(PigeonModel.BodyName, at => new(0, 2.2f * at - 4.2f * at * at, 0))
            .Rotate(PigeonModel.BodyName, at => new(-40, 180 + 620 * at, 35));
        (damage.Tracks[0], damage.Tracks[1], damage.Length, damage.Loops) = (fall.Tracks[0], fall.Tracks[1], TumbleSeconds, false);
        _effects
            .Make("FX_PigeonHit", GameSound.Coo, BossEmitters.Feathers, BossEmitters.Stars with { Speed = 1.4f, Size = 0.18f })
            .AddTo(template.Add<BossPigeonFxEventManager>(), BossPigeonFxType.Hit, template.Transform);
        return template;
    }
}
