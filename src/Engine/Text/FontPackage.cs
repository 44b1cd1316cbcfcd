using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Nimbara.Engine;

/// <summary>
/// The files in the embedded font package. The package is a library with one resource: an index of paths, offsets and
/// sizes, followed by the files. They are used directly in the memory of the program, without a copy.
/// </summary>
internal static unsafe class FontPackage
{
    private const string Files = "!AvaloniaResources";

    /// <summary>The files by name, such as "Inter-Bold.ttf". Their memory is never freed.</summary>
    public static Dictionary<string, (nint Start, int Length)> Read()
    {
        var stream = (UnmanagedMemoryStream)typeof(FontPackage).Assembly.GetManifestResourceStream("Inter")!;
        using var library = new PEReader(stream.PositionPointer, (int)stream.Length);
        var start = FindFiles(library);

        var indexLength = *(int*)start;
        var index = new BinaryReader(new UnmanagedMemoryStream(start + sizeof(int), indexLength));
        _ = index.ReadInt32();
        var files = new Dictionary<string, (nint, int)>();
        for (var count = index.ReadInt32(); count > 0; count--)
        {
            var name = Path.GetFileName(index.ReadString());
            var offset = index.ReadInt32();
            files[name] = ((nint)(start + sizeof(int) + indexLength + offset), index.ReadInt32());
        }

        return files;
    }

    private static byte* FindFiles(PEReader library)
    {
        var metadata = library.GetMetadataReader();
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (metadata.StringComparer.Equals(resource.Name, Files))
            {
                var section = library.GetSectionData(library.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
                return section.Pointer + resource.Offset + sizeof(int);
            }
        }

        throw new InvalidDataException("The font package holds no files.");
    }
}
