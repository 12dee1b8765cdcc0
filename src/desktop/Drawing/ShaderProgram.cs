/*
 * Compiles both stages of a pass from one source text, looks up its uniforms once and then feeds
 * them while drawing. OpenGL writes uniforms to the program in use, so Enable has to precede
 * SetView, SetTransform, SetCopies and SetUniforms. A program keeps its uniform values while
 * others are in use, which is why the last values sent can be remembered here and in each
 * VectorUniform and equal ones skipped. Bone and copy matrices are not compared but sent at each
 * call.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;
using Stage;
using Gl = Raylib_cs.Rlgl;
using Shader = Stage.Shader;

namespace Talvo.Desktop.Drawing;

/// <summary>A compiled shader pass. It caches uniform values and uploads only those that changed.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly uint _id;
    private readonly VectorUniform[] _uniforms;
    private readonly int _world;
    private readonly int _viewProjection;
    private readonly int _cameraPosition;
    private readonly int _bones;
    private readonly int _boneCount;
    private readonly int _copies;
    private int _globalsVersion = -1;
    private int _view = -1;
    /// <summary>
    /// Starts as the zero matrix, which is also the value OpenGL gives a uniform at linking, so the
    /// first comparison already holds. The same goes for the bone count of 0.
    /// </summary>
    private Matrix4x4 _uploadedWorld;
    private int _uploadedBoneCount;

    public ShaderProgram(string name, ShaderPass pass)
    {
        fixed (byte* vertex = Source("VERTEX", pass))
        fixed (byte* fragment = Source("FRAGMENT", pass))
            _id = Gl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        // Raylib may answer a failed compilation with the id of its own default shader instead of
        // 0, so both count as broken.
        IsBroken = _id == 0 || _id == Gl.GetShaderIdDefault();
        if (IsBroken)
            EngineLog.Error($"The shader '{name}' failed to compile; objects that use it are not drawn.");

        _world = Locate("uWorld");
        _viewProjection = Locate("uViewProjection");
        _cameraPosition = Locate("uCameraPosition");
        _bones = Locate("uBones");
        _boneCount = Locate("uBoneCount");
        _copies = Locate("uCopies");
        // The camera position is left out because SetView sends it. A negative location means that
        // the linked program does not use the uniform, so it needs no updates.
        _uniforms =
        [
            .. pass
                .Uniforms.Where(uniform => uniform.ComponentCount > 0 && uniform.Id != "uCameraPosition")
                .Select(uniform => new VectorUniform(uniform, Locate(uniform.Id.Name)))
                .Where(number => number.Location >= 0),
        ];
        Textures = [.. pass.Uniforms.Where(uniform => uniform.IsTexture).Select(uniform => uniform.Id)];
        // The sampler assignments below go to the enabled program. They are needed only once: the
        // sampler at index 2 of Textures reads from texture unit 2 from then on.
        Gl.EnableShader(_id);
        for (var unit = 0; unit < Textures.Length; unit++)
            Gl.SetUniform(Locate(Textures[unit].Name), &unit, (int)ShaderUniformDataType.Int, 1);
        Blending = pass.Blending;
        Culling = pass.Culling;
    }

    public bool IsBroken { get; }
    public Blending Blending { get; }
    public Culling Culling { get; }

    /// <summary>The sampler uniforms, indexed by texture unit.</summary>
    public ShaderId[] Textures { get; }

    public void Enable() => Gl.EnableShader(_id);

    public void Free() => Gl.UnloadShaderProgram(_id);

    /// <param name="number">Identifies the view; repeated calls with the same number are skipped.</param>
    public void SetView(int number, in Matrix4x4 viewProjection, Vector3 cameraPosition)
    {
        // Only the number is compared, so a changed camera needs a new number or the shader keeps
        // the old matrices.
        if (_view == number)
            return;
        _view = number;
        // System.Numerics keeps the translation in the fourth row; transposing moves it to the
        // fourth column, where a GLSL product of matrix and column vector needs it.
        Gl.SetUniformMatrix(_viewProjection, Matrix4x4.Transpose(viewProjection));
        Gl.SetUniform(_cameraPosition, &cameraPosition, (int)ShaderUniformDataType.Vec3, 1);
    }

    public void SetTransform(in Matrix4x4 world, Matrix4x4[]? bones)
    {
        // Comes before the early return, since bones can move while the world matrix stays the
        // same.
        SetBones(bones);
        if (_uploadedWorld == world)
            return;
        _uploadedWorld = world;
        Gl.SetUniformMatrix(_world, Matrix4x4.Transpose(world));
    }

    public void SetCopies(ReadOnlySpan<Matrix4x4> copies) => SetMatrices(_copies, copies);

    /// <summary>Precedence: overrides, material, globals, then the shader's default.</summary>
    public void SetUniforms(ShaderValues? overrides, ShaderValues? material)
    {
        // Fallbacks depend on the globals alone, so they are looked up again only after the
        // globals' version has changed.
        if (_globalsVersion != Shader.Globals.Version)
        {
            _globalsVersion = Shader.Globals.Version;
            foreach (var number in _uniforms)
                number.UpdateFallback(Shader.Globals);
        }
        foreach (var number in _uniforms)
            number.Upload(overrides, material);
    }

    private void SetBones(Matrix4x4[]? bones)
    {
        // Null and an empty array both give 0. SetMatrices then sends nothing, and the matrices of
        // an earlier call stay in the uniform; only the count tells the shader that there are
        // none.
        var count = bones?.Length ?? 0;
        if (_uploadedBoneCount != count)
        {
            _uploadedBoneCount = count;
            Gl.SetUniform(_boneCount, &count, (int)ShaderUniformDataType.Int, 1);
        }
        SetMatrices(_bones, bones);
    }

    private static void SetMatrices(int location, ReadOnlySpan<Matrix4x4> matrices)
    {
        if (matrices.IsEmpty)
            return;
        // A matrix takes 64 bytes of stack, so 100 of them take 6,400.
        var columns = stackalloc Matrix4x4[matrices.Length];
        for (var at = 0; at < matrices.Length; at++)
            columns[at] = Matrix4x4.Transpose(matrices[at]);
        Gl.SetUniformMatrices(location, columns, matrices.Length);
    }

    private int Locate(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
            return Gl.GetLocationUniform(_id, (sbyte*)text);
    }

    /// <summary>
    /// GLSL wants the version directive first. The define selects the stage within the shared
    /// source, and the line directive makes compile errors count from the first line of the pass's
    /// own source. The final zero ends the string for C.
    /// </summary>
    private static byte[] Source(string stage, ShaderPass pass) =>
        Encoding.UTF8.GetBytes($"#version 330\n#define {stage}\n#line 1\n{pass.Source}\0");
}
