using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// The per-instance values of all meshes, and all bone matrices, in one float
/// texture, so that meshes with the same geometry and texture are instanced whatever their colours and poses.
/// </summary>
internal sealed unsafe class DrawRecords
{
    private const int RecordSize = 16;      // as in records.glsl
    private const int World = MaterialProperty.GroupCount;
    private const int Skin = World + 4;
    private const int Glow = Skin + 1;
    private const int RowLength = 1024;

    private Vector4[] _values = new Vector4[RowLength];
    private int _rows;
    private uint _texture;

    public uint Texture => _texture;

    /// <summary>Writes a record for each draw, followed by the bone matrices, and uploads them.</summary>
    public void Load(ReadOnlySpan<MeshDraw> draws, ReadOnlySpan<Matrix4x4> bones)
    {
        if (draws.IsEmpty)
            return;
        var poses = MemoryMarshal.Cast<Matrix4x4, Vector4>(bones);
        var firstPose = draws.Length * RecordSize;
        Reserve(firstPose + poses.Length);
        for (var i = 0; i < draws.Length; i++)
        {
            ref readonly var draw = ref draws[i];
            var record = _values.AsSpan(i * RecordSize, RecordSize);
            draw.Material.Values.CopyTo(record);
            MemoryMarshal.Cast<Vector4, Matrix4x4>(record[World..])[0] = draw.World;
            record[Skin] = new Vector4(firstPose + draw.FirstBone * 4, draw.BoneCount, draw.Material.GetFloat(MaterialProperty.Gray), 0);
            record[Glow] = GlowOf(draw.Material);
        }
        poses.CopyTo(_values.AsSpan(firstPose));
        var usedRows = (firstPose + poses.Length + RowLength - 1) / RowLength;
        fixed (Vector4* values = _values)
            Rlgl.UpdateTexture(_texture, 0, 0, RowLength, usedRows, Raylib_cs.PixelFormat.UncompressedR32G32B32A32, values);
    }

    /// <summary>Sums the rim lights once per draw rather than per vertex; the emission goes into w.</summary>
    private static Vector4 GlowOf(Graphics.Material material)
    {
        var rim = material.GetColor(MaterialProperty.RimColor).ToVector();
        var effect = material.GetColor(MaterialProperty.EffectRimColor).ToVector()
            * material.GetFloat(MaterialProperty.EffectRimOn) * material.GetFloat(MaterialProperty.EffectRimAlpha);
        var sum = rim * (rim.W + material.GetFloat(MaterialProperty.RimPulse)) + effect;
        return sum with { W = material.GetFloat(MaterialProperty.Emission) };
    }

    private void Reserve(int count)
    {
        var rows = (count + RowLength - 1) / RowLength;
        if (rows <= _rows)
            return;
        _rows = (int)BitOperations.RoundUpToPowerOf2((uint)rows);
        _values = new Vector4[_rows * RowLength];
        if (_texture != 0)
            Rlgl.UnloadTexture(_texture);
        _texture = Rlgl.LoadTexture(null, RowLength, _rows, Raylib_cs.PixelFormat.UncompressedR32G32B32A32, 1);
    }
}
