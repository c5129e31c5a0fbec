/*
 * Writes a made-up package into a temporary folder and checks the notice that Package draws from
 * it, or its refusal. NoticeOf writes the description and the files first, since Package is given
 * nothing but the folder.
 */
using Ashbrand.Notices;

namespace Ashbrand.Desktop.Tests;

public sealed class NoticesTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case finds the files of another.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ashbrand-package");

    public void Dispose() => folder.Delete(recursive: true);

    string NoticeOf(string description, params (string File, string Text)[] files)
    {
        Add("rope.nuspec", Describe(description));
        foreach (var (file, text) in files)
            Add(file, text);
        return new Package(folder.FullName).Notice;
    }

    /// <summary>
    /// The namespace is an arbitrary one, so the description must be read whatever namespace it
    /// names.
    /// </summary>
    static string Describe(string words) =>
        $"""
            <package xmlns="urn:any"><metadata>
              <id>Rope</id><version>1.2.0</version><authors>Ann</authors>{words}
            </metadata></package>
            """;

    void Add(string file, string text)
    {
        string path = Path.Combine(folder.FullName, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    [Fact]
    public void APackageBringsItsLicenceAndWhatItSaysOfOthers()
    {
        // The description names the licence with a backslash while the file lies in a real
        // subfolder, so the separator must be translated where the system uses a slash. The native
        // library passes here beside a notice of others' work.
        string notice = NoticeOf(
            "<license type='file'>legal\\LICENSE</license>",
            ("legal/LICENSE", "Pull, but don't hang."),
            ("THIRD-PARTY-NOTICES.txt", "Hemp by Bob."),
            ("runtimes/any/native/knot.so", "")
        );

        Assert.Equal("Rope 1.2.0\n\nPull, but don't hang.\n\nHemp by Bob.", notice);
    }

    [Theory]
    [InlineData("", "Copyright (c) Ann")]
    [InlineData("<copyright>© Ann and Bob</copyright>", "© Ann and Bob")]
    public void ALicenceThatIsOnlyNamedComesWithItsTextAndOwner(string copyright, string owner)
    {
        string notice = NoticeOf(copyright + "<license type='expression'>(MIT OR Zlib)</license>");

        Assert.StartsWith($"Rope 1.2.0\n\n{owner}\n", notice);
        Assert.Contains("Permission is hereby granted", notice);
        Assert.Contains("provided 'as-is'", notice);
    }

    [Theory]
    [InlineData("", "knot.txt", "Rope 1.2.0 names no licence")]
    [InlineData("<license type='expression'>Beer</license>", "knot.txt", "Licences/Beer.txt")]
    [InlineData("<license type='expression'>MIT</license>", "native/knot.so", "Inside/Rope.txt")]
    public void WhatNobodyMayPassOnIsRefusedWithAWayOut(string licence, string file, string says)
    {
        // Refused are a package without a licence, a licence without a known text, and a native
        // library that comes without a word on what is inside. The message names the file that
        // would help.
        var refusal = Assert.Throws<MissingNoticeException>(() => NoticeOf(licence, (file, "")));

        Assert.Contains(says, refusal.Message);
    }
}
