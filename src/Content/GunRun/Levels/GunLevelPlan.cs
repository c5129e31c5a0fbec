using System.Globalization;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// One level in short: a letter for each stretch of its road (`GunStretches` says what they hold), the
/// number on its plain gates, and the money of one unit of reward.
/// </summary>
public sealed record GunLevelPlan(int Number, string Stretches, int Gate, int Unit)
{
    /// <summary>Levels after these come again and again.</summary>
    public const int Designed = 30;

    /// <summary>
    /// The numbers were searched by playing: a gun that doesn't change comes a little further on each level,
    /// and earns the same. Who changes a stretch searches them anew: `GunLevels fit` of the tools.
    /// </summary>
    const string Table = """
        1   PTTPTPTTPT   8   265
        2   TPTPTTPHPT   8   280
        3   PTHDTTDTPH   9   300
        4   TDTDXHPTPT   9   295
        5   DTXDTPHTDB   10  250
        6   DTDXTPOTDT   13  245
        7   TDXTDTHDXPT  13  265
        8   DTDOXTDTLTT  10  220
        9   DXTDTHDXTDT  11  260
        10  DTDXTDHXTDB  11  220
        11  DTXDORVXTDX  19  225
        12  TDXDLHXDZDX  10  330
        13  DKXDTDOXDTX  9   275
        14  DXHDGXDTWXD  7   280
        15  DTXDOTLXDDB  10  255
        16  DTXTDXHRVDX  22  245
        17  DXKWDTXDODX  13  290
        18  DTXDHXDGDLX  9   330
        19  DXTDZDXODTX  16  265
        20  DTDXTDHXTDB  14  200
        21  DTXDORVXTDX  26  225
        22  TDXDLHXDZDX  13  295
        23  DKXDTDOXDTX  14  255
        24  DXHDGXDTWXD  11  290
        25  DTXDOTLXDDB  13  245
        26  DTXTDXHRVDX  29  215
        27  DXKWDTXDODX  20  275
        28  DTXDHXDGDLX  9   325
        29  DXTDZDXODTX  21  240
        30  DTDXTDHXTDB  18  185
        31  DTXDORVXTDX  45  235
        32  TDXDLHXDZDX  25  360
        33  DKXDTDOXDTX  37  260
        34  DXHDGXDTWXD  22  335
        35  DTXDOTLXDDB  25  280
        36  DTXTDXHRVDX  48  210
        37  DXKWDTXDODX  41  305
        38  DTXDHXDGDLX  22  355
        39  DXTDZDXODTX  39  260
        40  DTDXTDHXTDB  37  170
        """;

    public static readonly IReadOnlyList<GunLevelPlan> All =
    [
        .. Table.Split('\n', StringSplitOptions.TrimEntries).Select(Read),
    ];

    public bool Repeats => Number > Designed;

    static GunLevelPlan Read(string row)
    {
        string[] cells = row.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return new(Whole(cells[0]), cells[1], Whole(cells[2]), Whole(cells[3]));
    }

    static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
