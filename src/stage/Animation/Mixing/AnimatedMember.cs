/*
 * Turns a type and a member name into compiled delegates that read and write the member as an
 * AnimatedValue, whatever its real type. Find answers from Cache and calls Create on a miss;
 * Create settles which type declares the member and picks a factory by value type, which builds
 * the nested Member. ClipMixer keys its blend targets by the returned instance, so one member must
 * always resolve to the same one.
 */
using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;

namespace Stage;

/// <summary>Compiled accessor for a public field or property that clips can animate. Reflection is used only once per member.</summary>
internal abstract class AnimatedMember(AnimatedKind kind, int curveCount)
{
    /// <summary>
    /// Failed lookups are stored as null, so a missing member costs reflection once and not at
    /// every bind.
    /// </summary>
    private static readonly Dictionary<(Type, string), AnimatedMember?> Cache = [];
    /// <summary>
    /// Each entry unpacks a type from four numbers and packs it again, with unused slots at 0.
    /// Blending gives fractions, so an int is rounded (2.6 becomes 3) and a bool is true only above
    /// 0.5. A quaternion fills four numbers but takes three curves, because they hold Euler angles
    /// that BoundClip converts first.
    /// </summary>
    private static readonly Dictionary<Type, Func<MemberInfo, AnimatedMember>> Factories = new()
    {
        [typeof(float)] = Numbers<float>(1, value => value.X, number => new(number, 0, 0, 0)),
        [typeof(int)] = Numbers<int>(1, value => (int)MathF.Round(value.X), number => new(number, 0, 0, 0)),
        [typeof(bool)] = Numbers<bool>(1, value => value.X > 0.5f, flag => new(flag ? 1 : 0, 0, 0, 0)),
        [typeof(Vector2)] = Numbers<Vector2>(2, value => new(value.X, value.Y), vector => new(vector, 0, 0)),
        [typeof(Vector3)] = Numbers<Vector3>(3, value => new(value.X, value.Y, value.Z), vector => new(vector, 0)),
        [typeof(Vector4)] = Numbers<Vector4>(4, value => value, vector => vector),
        [typeof(Color)] = Numbers<Color>(
            4,
            value => new(value.X, value.Y, value.Z, value.W),
            color => new(color.R, color.G, color.B, color.A)
        ),
        [typeof(Quaternion)] = member => new Member<Quaternion>(
            member,
            AnimatedKind.Rotation,
            3,
            value => new(value.Numbers.X, value.Numbers.Y, value.Numbers.Z, value.Numbers.W),
            rotation => new(new(rotation.X, rotation.Y, rotation.Z, rotation.W))
        ),
    };

    public AnimatedKind Kind => kind;

    /// <summary>Number of curves that a track needs for this member.</summary>
    public int CurveCount => curveCount;

    /// <summary>
    /// The owner must be an instance of the type that declares the member, or the compiled cast
    /// throws.
    /// </summary>
    public abstract AnimatedValue Read(StageObject owner);
    public abstract void Write(StageObject owner, in AnimatedValue value);

    /// <summary>Returns null if the type has no such member or the member cannot be animated.</summary>
    public static AnimatedMember? Find(Type owner, string name)
    {
        if (!Cache.TryGetValue((owner, name), out var member))
            Cache[(owner, name)] = member = Create(owner, name);
        return member;
    }

    /// <summary>
    /// On a transform, the name LocalEulerAngles is looked up as LocalRotation. The new name lacks
    /// the suffix, so the recursion ends, and both names share one accessor.
    /// </summary>
    private static AnimatedMember? Create(Type owner, string name)
    {
        // Euler angles are blended as quaternions.
        if (typeof(Transform).IsAssignableFrom(owner) && name.EndsWith(nameof(Transform.EulerAngles), StringComparison.Ordinal))
            return Find(owner, name.Replace(nameof(Transform.EulerAngles), nameof(Transform.Rotation)));

        // A property needs both accessors public, since layered mixing reads the rest value before
        // anything is written.
        MemberInfo? member = owner.GetProperty(name) is { SetMethod.IsPublic: true, GetMethod.IsPublic: true } property
            ? property
            : owner.GetField(name);
        // An inherited member resolves to the accessor of its declaring type. Otherwise clips that
        // name different types for the same member would get separate targets and overwrite each
        // other instead of blending.
        if (member != null && member.DeclaringType != owner)
            return Find(member.DeclaringType!, name);
        return member switch
        {
            PropertyInfo found => Create(found, found.PropertyType),
            FieldInfo { IsInitOnly: false, IsLiteral: false } found => Create(found, found.FieldType),
            _ => null,
        };
    }

    private static AnimatedMember? Create(MemberInfo member, Type type)
    {
        if (Factories.TryGetValue(type, out var factory))
            return factory(member);
        // The curve count of 0 makes ClipMixer reject reference tracks that carry curves; their
        // values come from Steps.
        if (typeof(StageObject).IsAssignableFrom(type))
            return new Member<StageObject?>(
                member,
                AnimatedKind.Reference,
                0,
                value => value.Reference,
                reference => new(default, reference)
            );
        return null;
    }

    private static Func<MemberInfo, AnimatedMember> Numbers<T>(int count, Func<Vector4, T> from, Func<T, Vector4> to) =>
        member => new Member<T>(member, AnimatedKind.Numbers, count, value => from(value.Numbers), value => new(to(value)));

    private sealed class Member<T> : AnimatedMember
    {
        private readonly Func<AnimatedValue, T> _from;
        private readonly Func<T, AnimatedValue> _to;
        private readonly Func<StageObject, T> _get;
        private readonly Action<StageObject, T> _set;

        public Member(MemberInfo member, AnimatedKind kind, int curveCount, Func<AnimatedValue, T> from, Func<T, AnimatedValue> to)
            : base(kind, curveCount)
        {
            (_from, _to) = (from, to);
            var owner = Expression.Parameter(typeof(StageObject));
            var value = Expression.Parameter(typeof(T));
            var access = Expression.MakeMemberAccess(Expression.Convert(owner, member.DeclaringType!), member);
            _get = Expression.Lambda<Func<StageObject, T>>(Expression.Convert(access, typeof(T)), owner).Compile();
            // References arrive typed as StageObject, so the value is cast down to the member's
            // own type before assignment. Null passes; an object of another class throws.
            _set = Expression
                .Lambda<Action<StageObject, T>>(Expression.Assign(access, Expression.Convert(value, access.Type)), owner, value)
                .Compile();
        }

        public override AnimatedValue Read(StageObject owner) => _to(_get(owner));

        public override void Write(StageObject owner, in AnimatedValue value) => _set(owner, _from(value));
    }
}
