using Raylib_cs;

namespace Nimbara.Engine;

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class MeshBuffer : CardResource
{
    private const int Float = 0x1406;

    private readonly uint array;
    private readonly List<uint> buffers = [];
    private readonly int corners;

    public MeshBuffer(Mesh mesh)
    {
        corners = mesh.Triangles.Count;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        // The places have fixed numbers: position, coordinate, normal, colour.
        Add(0, 3, mesh.Points);
        Add(1, 2, mesh.Coordinates ?? new System.Numerics.Vector2[mesh.Points.Count]);
        Add(2, 3, mesh.Normals);
        Add(3, 4, mesh.Colors ?? [.. Enumerable.Repeat(Color.White, mesh.Points.Count)]);
        var indices = mesh.Triangles.Select(index => (ushort)index).ToArray();
        fixed (ushort* start = indices)
            buffers.Add(Rlgl.LoadVertexBufferElement(start, indices.Length * sizeof(ushort), false));
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, corners, null);
    }

    protected override Action Release()
    {
        var (array, buffers) = (this.array, this.buffers);
        return () =>
        {
            Rlgl.UnloadVertexArray(array);
            buffers.ForEach(Rlgl.UnloadVertexBuffer);
        };
    }

    private void Add<T>(uint place, int floats, IReadOnlyList<T> values) where T : unmanaged
    {
        fixed (T* start = values.ToArray())
            buffers.Add(Rlgl.LoadVertexBuffer(start, values.Count * sizeof(T), false));
        Rlgl.SetVertexAttribute(place, floats, Float, false, 0, 0);
        Rlgl.EnableVertexAttribute(place);
    }
}
