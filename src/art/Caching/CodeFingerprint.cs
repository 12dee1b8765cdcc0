using System.Collections.Concurrent;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Talvo.Art;

/// <summary>
/// Hashes the compiled code that a method can reach in this project's assemblies. Comments, formatting and unrelated methods do not
/// change the hash. Library code is represented by its member names and assembly versions.
/// </summary>
internal static class CodeFingerprint
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<MethodBase, string> Fingerprints = new();
    private static readonly ConcurrentDictionary<MethodBase, (string Hash, MethodBase[] Dependencies)> Methods = new();

    public static string Of(MethodBase root) => Fingerprints.GetOrAdd(DefinitionOf(root), HashReachableCode);

    private static string HashReachableCode(MethodBase root)
    {
        List<MethodBase> reached = [root];
        HashSet<MethodBase> seen = [root];
        var hashes = new StringBuilder();
        for (var i = 0; i < reached.Count; i++)
        {
            var (hash, dependencies) = Methods.GetOrAdd(reached[i], Analyze);
            hashes.Append(hash);
            reached.AddRange(dependencies.Where(seen.Add));
        }
        return Hash(hashes);
    }

    private static (string, MethodBase[]) Analyze(MethodBase method)
    {
        var text = new StringBuilder();
        List<MethodBase> dependencies = [];
        foreach (var (opCode, operand) in IlReader.Read(method))
        {
            text.Append(opCode.Name).Append(' ').Append(operand).Append('\n');
            if (operand is not MemberInfo { DeclaringType: { } owner } member)
                continue;
            text.Append(owner);
            if (IsOurs(owner))
                dependencies.AddRange(DependenciesOn(member, owner));
            else
                text.Append(owner.Assembly.FullName);
        }
        // Structs are cached as raw bytes, so their layout counts too.
        if (method.IsConstructor)
            text.AppendJoin<FieldInfo>(',', method.DeclaringType!.GetFields(Declared).Where(field => !field.IsStatic));
        return (Hash(text), [.. dependencies.Select(DefinitionOf).Distinct()]);
    }

    private static IEnumerable<MethodBase> DependenciesOn(MemberInfo member, Type owner) =>
        member switch
        {
            // The virtual methods of a new object can be called without being named: overrides, interface methods, iterators.
            ConstructorInfo constructor => [constructor, .. owner.GetMethods(Declared).Where(method => method.IsVirtual)],
            MethodInfo method => [method],
            // The constructors give a field its value, even if the object was created outside the reachable code.
            FieldInfo field => owner.GetConstructors(Declared).Where(constructor => constructor.IsStatic == field.IsStatic),
            _ => [],
        };

    private static bool IsOurs(Type type) => !type.IsArray && type.Assembly.FullName!.Split(',', '.')[0] is nameof(Stage) or nameof(Talvo);

    /// <summary>Maps every instantiation of a generic method, or of a method of a generic type, to its one definition.</summary>
    private static MethodBase DefinitionOf(MethodBase method) => method.Module.ResolveMethod(method.MetadataToken)!;

    private static string Hash(StringBuilder text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
}
