/*
 * Checks that a code fingerprint follows calls and static fields but ignores everything the method
 * does not reach. Each case emits a baseline assembly and a variant, loads both and compares the
 * fingerprints of their Recipe methods. A changed constant in Helper or in the type initializer
 * must give a new fingerprint, while a further unrelated method must not.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Talvo.Art.Tests;

/// <summary>Emits variants of one small assembly, as two branches of the project would compile it.</summary>
public class CodeFingerprintTests
{
    [Theory]
    [InlineData(1, 1, 1, true)]
    [InlineData(2, 1, 1, false)]
    [InlineData(1, 2, 1, false)]
    [InlineData(1, 1, 2, true)]
    public void Only_changes_to_reachable_code_change_the_fingerprint(int inHelper, int inStaticField, int unrelatedMethods, bool isSame) =>
        Assert.Equal(
            isSame,
            CodeFingerprint.Of(EmitRecipe(1, 1, 1)) == CodeFingerprint.Of(EmitRecipe(inHelper, inStaticField, unrelatedMethods))
        );

    /// <summary><c>Recipe</c> calls <c>Helper</c>, which reads a static field. The unrelated methods shift all metadata tokens.</summary>
    private static MethodInfo EmitRecipe(int inHelper, int inStaticField, int unrelatedMethods)
    {
        var assembly = new PersistedAssemblyBuilder(new("Talvo.Sample"), typeof(object).Assembly);
        var type = assembly.DefineDynamicModule("Sample").DefineType("Art", TypeAttributes.Public);
        // Defined before everything else, so that a second unrelated method shifts the methods
        // that follow it.
        for (var i = 0; i < unrelatedMethods; i++)
            Define($"Unrelated{i}", il => il.Emit(OpCodes.Ldc_I4, i));

        var field = type.DefineField("Size", typeof(int), FieldAttributes.Static);
        // The field's value appears only in the code of the type initializer, so the fingerprint
        // has to get from the field read in Helper to this initializer.
        var initializer = type.DefineTypeInitializer().GetILGenerator();
        initializer.Emit(OpCodes.Ldc_I4, inStaticField);
        initializer.Emit(OpCodes.Stsfld, field);
        initializer.Emit(OpCodes.Ret);

        var helper = Define(
            "Helper",
            il =>
            {
                il.Emit(OpCodes.Ldsfld, field);
                il.Emit(OpCodes.Ldc_I4, inHelper);
                il.Emit(OpCodes.Add);
            }
        );
        Define("Recipe", il => il.Emit(OpCodes.Call, helper));
        // The type must be completed before the assembly can be saved.
        type.CreateType();
        using var image = new MemoryStream();
        assembly.Save(image);
        // Loading from bytes gives a separate assembly each time, so the baseline and the variant
        // can exist side by side under the same name.
        return Assembly.Load(image.ToArray()).GetType("Art")!.GetMethod("Recipe")!;

        MethodBuilder Define(string name, Action<ILGenerator> body)
        {
            // The body must leave exactly one int on the stack, which the appended Ret returns.
            // The second GetILGenerator call continues the same instruction stream.
            var method = type.DefineMethod(name, MethodAttributes.Public | MethodAttributes.Static, typeof(int), []);
            body(method.GetILGenerator());
            method.GetILGenerator().Emit(OpCodes.Ret);
            return method;
        }
    }
}
