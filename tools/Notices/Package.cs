/*
 * Gathers, for the packages that a project ships, the text that has to go along with each.
 * `ShippedWith` reads what the restore noted, finds the folder of each package and leaves out
 * those of .NET; `Notice` then joins name, licence and notices about foreign content. A missing
 * licence, a missing licence text or unexplained native libraries end in a MissingNoticeException.
 * Packages are opened only while the result is enumerated, so such failures come then, not at the
 * call.
 */
using System.Text.Json.Nodes;
using System.Xml.Linq;

namespace Ashbrand.Notices;

/// <summary>A package as it was downloaded, and what has to be said where it is passed on.</summary>
sealed class Package
{
    /// <summary>The texts of licences that packages only name.</summary>
    const string Licences = "Licences";

    /// <summary>What others made and a package contains, where the package itself is silent about it.</summary>
    const string Inside = "Inside";

    static readonly char[] signs = [' ', '(', ')'];
    /// <summary>
    /// Words of a licence expression that name no licence: "(MIT OR Apache-2.0)" leaves MIT and
    /// Apache-2.0.
    /// </summary>
    static readonly string[] links = ["AND", "OR", "WITH"];

    readonly string folder;
    readonly XElement description;

    public Package(string folder)
    {
        this.folder = folder;
        // `Single` throws unless the folder holds exactly one description.
        string file = Directory.EnumerateFiles(folder, "*.nuspec").Single();
        description = XDocument.Load(file).Root!.Elements().First();
    }

    string Name => Find("id")!.Value;
    string FullName => $"{Name} {Find("version")!.Value}";

    /// <summary>Players have .NET already; of its packages nothing is passed on.</summary>
    bool IsDotnet =>
        Find("packageTypes")?.Elements().Any(it => it.Attribute("name")?.Value == "DotnetPlatform")
        ?? false;

    /// <summary>
    /// Counts files that lie directly in a folder called native, however deep that folder is.
    /// </summary>
    bool HasNativeLibraries =>
        Directory
            .EnumerateDirectories(folder, "native", SearchOption.AllDirectories)
            .SelectMany(Directory.EnumerateFiles)
            .Any();

    public string Notice
    {
        get
        {
            string[] others = [.. NoticesInside()];
            if (HasNativeLibraries && others.Length == 0)
                throw new MissingNoticeException(
                    $"{FullName} has native libraries and doesn't say who made them: "
                        + $"write it into tools/Notices/{Inside}/{Name}.txt."
                );
            return string.Join("\n\n", [FullName, Licence(), .. others]);
        }
    }

    /// <summary>By what the last restore noted for a project.</summary>
    public static IEnumerable<Package> ShippedWith(string project)
    {
        string file = Path.Combine(project, "obj", "project.assets.json");
        var assets = JsonNode.Parse(File.ReadAllText(file))!;
        string[] roots = [.. assets["packageFolders"]!.AsObject().Select(root => root.Key)];
        // The keys read name/version. One may stand under several targets; `Union` below keeps it
        // once.
        var referenced = assets["targets"]!
            .AsObject()
            .SelectMany(target => target.Value!.AsObject())
            .Where(it => it.Value!["type"]!.GetValue<string>() == "package" && IsShipped(it.Value))
            .Select(it => it.Key);
        // Of these a project takes single files, as the font.
        var downloaded = assets["project"]!["frameworks"]!
            .AsObject()
            .SelectMany(framework => framework.Value!["downloadDependencies"]?.AsArray() ?? [])
            .Select(it => $"{it!["name"]}/{$"{it["version"]}".Split('[', ',')[1]}");
        // Downloads note a version as a range: of "[1.2.3, 1.2.3]" the part between bracket and
        // comma is taken, which gives the same name/version as above. Lower-cased, that is the
        // path below a root, and the first root that has it wins.
        return referenced
            .Union(downloaded)
            .Order(StringComparer.OrdinalIgnoreCase)
            .Select(path => roots.Select(root => Path.Combine(root, path.ToLowerInvariant())))
            .Select(places => new Package(places.First(Directory.Exists)))
            .Where(package => !package.IsDotnet);
    }

    /// <summary>Others only help to build.</summary>
    static bool IsShipped(JsonNode package) =>
        (package["runtime"] ?? package["native"] ?? package["runtimeTargets"]) != null;

    /// <summary>Its namespace differs from package to package.</summary>
    XElement? Find(string name) =>
        description.Elements().FirstOrDefault(it => it.Name.LocalName == name);

    string Licence()
    {
        var licence =
            Find("license")
            ?? throw new MissingNoticeException(
                $"{FullName} names no licence, so nobody may pass it on."
            );
        // The package brings its own text, which is returned without an owner line. Backslashes
        // part folders only on Windows.
        if (licence.Attribute("type")?.Value == "file")
            return Read(Path.Combine(folder, licence.Value.Replace('\\', '/')));
        string owner = Find("copyright")?.Value ?? $"Copyright (c) {Find("authors")!.Value}";
        // `Except` also drops repeated names, so a text comes once. What follows a WITH needs a
        // text file of its own, just as a licence does.
        var texts = licence
            .Value.Split(signs, StringSplitOptions.RemoveEmptyEntries)
            .Except(links)
            .Select(TextOf);
        return string.Join("\n\n", [$"{owner}\nLicence: {licence.Value}", .. texts]);
    }

    string TextOf(string licence)
    {
        string file = Path.Combine(AppContext.BaseDirectory, Licences, $"{licence}.txt");
        return File.Exists(file)
            ? Read(file)
            : throw new MissingNoticeException(
                $"{FullName} has the licence {licence}: "
                    + $"put its text into tools/Notices/{Licences}/{licence}.txt."
            );
    }

    IEnumerable<string> NoticesInside()
    {
        var anyCase = new EnumerationOptions { MatchCasing = MatchCasing.CaseInsensitive };
        // Only the package's top folder is searched, not those below it.
        foreach (string file in Directory.EnumerateFiles(folder, "*notice*", anyCase))
            yield return Read(file);
        string own = Path.Combine(AppContext.BaseDirectory, Inside, $"{Name}.txt");
        if (File.Exists(own))
            yield return Read(own);
    }

    /// <summary>
    /// One kind of line ending and no blank edges, so that joined texts stand exactly one empty
    /// line apart.
    /// </summary>
    static string Read(string file) => File.ReadAllText(file).ReplaceLineEndings("\n").Trim();
}
