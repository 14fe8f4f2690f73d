using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Draws the quads of a list, one call a batch. A software renderer would sample all of a batch's textures for every pixel,
/// so there each change of texture starts a new call.
/// </summary>
internal sealed unsafe class QuadPainter
{
    private static readonly int VertexSize = sizeof(QuadVertex);

    private readonly bool _oneTexture = Driver.IsSoftware;
    private readonly ShaderProgram _program;
    private readonly int _toClip, _eye, _pictureSize, _clipBoxes, _clipFades, _fogColor, _fogShape;
    private readonly Vector4[] _boxes = new Vector4[QuadBatch.MaxClips];
    private readonly Vector4[] _fades = new Vector4[QuadBatch.MaxClips];
    private readonly uint _indices = MakeIndices();
    private readonly List<VertexStore> _stores = [];

    public QuadPainter()
    {
        _program = new ShaderProgram("quad.vert", "quad.frag", ShaderProgram.Constant("oneTexture", _oneTexture));
        _toClip = _program.Find("toClip");
        _eye = _program.Find("eye");
        _pictureSize = _program.Find("pictureSize");
        _clipBoxes = _program.Find("clipBoxes");
        _clipFades = _program.Find("clipFades");
        _fogColor = _program.Find("fogColor");
        _fogShape = _program.Find("fogShape");
        _program.Use();
        for (var i = 0; i < QuadBatch.MaxTextures; i++)
            ShaderProgram.Set(_program.Find($"textures[{i}]"), i);
    }

    /// <summary>Uploads a list's vertices, before its batches are drawn.</summary>
    public void Load(int listIndex, DrawList list)
    {
        while (_stores.Count <= listIndex)
            _stores.Add(new VertexStore(_indices));
        _stores[listIndex].Load(list.Vertices);
    }

    /// <summary>Prepares for the batches of one list.</summary>
    public void Begin(DrawList list, in Matrix4x4 toClip, Vector2 pictureSize)
    {
        Blending.Begin(list);
        _program.Use();
        ShaderProgram.Set(_toClip, toClip);
        ShaderProgram.Set(_eye, list.View.Position);
        ShaderProgram.Set(_pictureSize, pictureSize);
        var fog = list.Order == DrawOrder.Depth ? list.Lighting.Fog : default;
        ShaderProgram.Set(_fogColor, fog.Color.ToVector());
        ShaderProgram.Set(_fogShape, FogShape(fog));
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        if (list.Order == DrawOrder.Depth)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();
    }

    public void Draw(int listIndex, DrawList list, QuadBatch batch)
    {
        SetClips(batch);
        if (_oneTexture)
        {
            DrawByTexture(_stores[listIndex], list.Vertices, batch);
            return;
        }
        for (var i = 0; i < batch.Textures.Length; i++)
            GpuTexture.Bind(i, batch.Textures[i]);
        _stores[listIndex].Draw(batch.FirstQuad, batch.QuadCount);
    }

    private static void DrawByTexture(VertexStore store, ReadOnlySpan<QuadVertex> vertices, QuadBatch batch)
    {
        var end = batch.FirstQuad + batch.QuadCount;
        for (int first = batch.FirstQuad, next = first; first < end; first = next)
        {
            var slot = vertices[first * 4].TextureSlot;
            while (next < end && vertices[next * 4].TextureSlot == slot)
                next++;
            GpuTexture.Bind(0, batch.Textures[slot]);
            store.Draw(first, next - first);
        }
    }

    private void SetClips(QuadBatch batch)
    {
        for (var i = 0; i < batch.Clips.Length; i++)
        {
            ref readonly var clip = ref batch.Clips[i];
            _boxes[i] = new Vector4(clip.Center, clip.HalfSize.X, clip.HalfSize.Y);
            var softness = Vector2.Max(clip.Softness, new Vector2(1e-4f));
            _fades[i] = new Vector4(1 / softness.X, 1 / softness.Y, 0, 0);
        }
        ShaderProgram.Set(_clipBoxes, _boxes.AsSpan(0, batch.Clips.Length));
        ShaderProgram.Set(_clipFades, _fades.AsSpan(0, batch.Clips.Length));
    }

    /// <summary>Start, 1 / length, density and mode, as the shaders read them.</summary>
    public static Vector4 FogShape(in Fog fog) => fog.IsOn
        ? new Vector4(fog.Start, 1 / Math.Max(fog.End - fog.Start, 1e-3f), fog.Density, fog.Mode == FogMode.Linear ? 1 : 2)
        : Vector4.Zero;

    private static uint MakeIndices()
    {
        var indices = new ushort[QuadBatch.MaxQuads * 6];
        for (var i = 0; i < QuadBatch.MaxQuads; i++)
        {
            var corner = i * 4;
            ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
            for (var k = 0; k < 6; k++)
                indices[i * 6 + k] = (ushort)(corner + order[k]);
        }
        Rlgl.DisableVertexArray();
        fixed (ushort* first = indices)
            return Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
    }

    /// <summary>The vertex buffer of one list. It grows as needed and is refilled every frame.</summary>
    private sealed class VertexStore(uint indices)
    {
        private readonly uint _array = Rlgl.LoadVertexArray();
        private uint _buffer;
        private int _capacity;

        public void Load(ReadOnlySpan<QuadVertex> vertices)
        {
            if (vertices.IsEmpty)
                return;
            if (vertices.Length > _capacity)
            {
                if (_buffer != 0)
                    Rlgl.UnloadVertexBuffer(_buffer);
                _capacity = Math.Max(4096, (int)BitOperations.RoundUpToPowerOf2((uint)vertices.Length));
                _buffer = Rlgl.LoadVertexBuffer(null, _capacity * VertexSize, true);
            }
            fixed (QuadVertex* first = vertices)
                Rlgl.UpdateVertexBuffer(_buffer, first, vertices.Length * VertexSize, 0);
        }

        public void Draw(int firstQuad, int count)
        {
            Rlgl.EnableVertexArray(_array);
            Rlgl.EnableVertexBuffer(_buffer);
            Rlgl.EnableVertexBufferElement(indices);
            // Indices start at 0 in every batch, so the batch's first vertex becomes the buffer's start.
            var start = firstQuad * 4 * VertexSize;
            Point(0, 3, Rlgl.FLOAT, start);
            Point(1, 2, Rlgl.FLOAT, start + 12);
            Point(2, 4, Rlgl.UNSIGNED_BYTE, start + 20, normalized: true);
            Point(3, 4, Rlgl.UNSIGNED_BYTE, start + 24);
            Rlgl.DrawVertexArrayElements(0, count * 6, null);
            Rlgl.DisableVertexArray();
        }

        private static void Point(uint attribute, int parts, int type, int offset, bool normalized = false)
        {
            Rlgl.SetVertexAttribute(attribute, parts, type, normalized, VertexSize, offset);
            Rlgl.EnableVertexAttribute(attribute);
        }
    }
}
