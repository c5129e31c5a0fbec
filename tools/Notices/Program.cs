using Ashbrand.Notices;

// Writes the notices of all packages that a published program contains into a file beside it:
// dotnet run --project tools/Notices -- src/Desktop bin/game

if (args is not [var project, var folder])
{
    Console.Error.WriteLine("Notices <project> <folder of the published program>");
    return 2;
}
try
{
    string gap = $"\n\n{new string('=', 80)}\n\n";
    var notices = Package.ShippedWith(project).Select(package => package.Notice);
    File.WriteAllText(Path.Combine(folder, "Licences.txt"), string.Join(gap, notices) + "\n");
    return 0;
}
catch (MissingNoticeException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
