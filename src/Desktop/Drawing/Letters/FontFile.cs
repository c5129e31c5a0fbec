/*
 * Takes the bytes of a font out of a .NET library that is itself embedded as a resource, and reads
 * that library as data without loading it. Read finds the resource through the headers and
 * metadata; Find then looks up the path in the index.
 */
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Ashbrand.Desktop.Drawing;

/// <summary>Reads the font Inter out of the library that it comes in.</summary>
static unsafe class FontFile
{
    public static byte[] Read(string name = "/Assets/Inter-Bold.ttf")
    {
        using var file = typeof(FontFile).Assembly.GetManifestResourceStream("inter.bin")!;
        using var library = new PEReader(file);
        var metadata = library.GetMetadataReader();
        var resource = metadata
            .ManifestResources.Select(metadata.GetManifestResource)
            .First(entry => metadata.GetString(entry.Name) == "!AvaloniaResources");
        var directory = library.PEHeaders.CorHeader!.ResourcesDirectory;
        var section = library.GetSectionData(directory.RelativeVirtualAddress);
        // The data of a resource starts with its length in four bytes, skipped here.
        long start = resource.Offset + sizeof(int);
        var bytes = new UnmanagedMemoryStream(section.Pointer + start, section.Length - start);
        // The stream points into memory of `library`, so the font has to be copied out before this
        // method ends.
        return Find(name, new BinaryReader(bytes));
    }

    /// <summary>
    /// An index stands before the files: its length, how many there are, then path, offset and
    /// size.
    /// </summary>
    static byte[] Find(string name, BinaryReader reader)
    {
        int indexLength = reader.ReadInt32();
        reader.ReadInt32();
        int files = reader.ReadInt32();
        for (int i = 0; i < files; i++)
        {
            string path = reader.ReadString();
            int offset = reader.ReadInt32();
            int size = reader.ReadInt32();
            if (path != name)
                continue;
            // Offsets count from the end of the index: with an index of 100 bytes, offset 20 lies
            // at 4 + 100 + 20 = 124.
            reader.BaseStream.Position = sizeof(int) + indexLength + offset;
            return reader.ReadBytes(size);
        }
        throw new FileNotFoundException(name);
    }
}
