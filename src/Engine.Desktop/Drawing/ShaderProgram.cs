using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A shader program, linked from a vertex and a fragment source. These may <c>#include "other.glsl"</c>.</summary>
internal sealed unsafe partial class ShaderProgram
{
    private readonly uint _id;

    /// <param name="constants">
    /// Declarations that are put in front of both sources. A software renderer runs both sides of every branch for each pixel,
    /// so whatever is known before a draw should be a constant rather than a uniform.
    /// </param>
    public ShaderProgram(string vertexSource, string fragmentSource, string constants = "")
    {
        fixed (byte* vertex = Compose(vertexSource, constants), fragment = Compose(fragmentSource, constants))
            _id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        if (_id == 0 || _id == Rlgl.GetShaderIdDefault())
            throw new DesktopException($"The graphics driver can't run '{vertexSource}' with '{fragmentSource}'.");
    }

    public static string Constant(string name, int value) => $"const int {name} = {value};";
    public static string Constant(string name, bool value) => $"const bool {name} = {(value ? "true" : "false")};";

    public void Use() => Rlgl.EnableShader(_id);

    /// <summary>Returns a uniform's location; setting one that the driver optimised away does nothing.</summary>
    public int Find(string uniform)
    {
        fixed (byte* name = Encoding.ASCII.GetBytes(uniform + '\0'))
            return Rlgl.GetLocationUniform(_id, (sbyte*)name);
    }

    public static void Set(int place, int value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Int, 1);
    public static void Set(int place, float value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Float, 1);
    public static void Set(int place, Vector2 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec2, 1);
    public static void Set(int place, Vector3 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec3, 1);
    public static void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    public static void Set(int place, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>Sets a matrix that the shader applies to column vectors.</summary>
    public static void Set(int place, in Matrix4x4 value) => Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(value));

    private static byte[] Compose(string source, string constants)
    {
        var text = Read(source);
        var afterVersion = text.IndexOf('\n') + 1;
        return Encoding.UTF8.GetBytes(text.Insert(afterVersion, constants + '\n') + '\0');
    }

    private static string Read(string source)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream(source)
            ?? throw new FileNotFoundException("The program was built without a shader.", source);
        using var reader = new StreamReader(stream);
        return Include().Replace(reader.ReadToEnd(), static include => Read(include.Groups[1].Value));
    }

    [GeneratedRegex("#include \"(.+)\"")]
    private static partial Regex Include();
}
