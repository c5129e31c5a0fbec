using System.Globalization;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// One level in short: a letter for each stretch of its road (`GunStretches` says what they hold), the
/// number on its plain gates, and the money of one unit of reward.
/// </summary>
sealed record GunLevelPlan(int Number, string Stretches, int Gate, int Unit)
{
    /// <summary>Levels after these come again and again.</summary>
    public const int Designed = 30;

    /// <summary>
    /// The numbers were searched by playing: a gun that doesn't change comes a little further on each level,
    /// and earns the same. Who changes a stretch has to search them anew.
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
        13  DKXDTDOXDTX  10  265
        14  DXHDGXDTWXD  7   295
        15  DTXDOTLXDDB  11  255
        16  DTXTDXHRVDX  24  220
        17  DXKWDTXDODX  14  290
        18  DTXDHXDGDLX  6   320
        19  DXTDZDXODTX  18  260
        20  DTDXTDHXTDB  16  200
        21  DTXDORVXTDX  27  210
        22  TDXDLHXDZDX  14  305
        23  DKXDTDOXDTX  16  250
        24  DXHDGXDTWXD  11  285
        25  DTXDOTLXDDB  14  245
        26  DTXTDXHRVDX  30  200
        27  DXKWDTXDODX  20  270
        28  DTXDHXDGDLX  8   315
        29  DXTDZDXODTX  23  245
        30  DTDXTDHXTDB  20  185
        31  DTXDORVXTDX  46  225
        32  TDXDLHXDZDX  27  365
        33  DKXDTDOXDTX  40  260
        34  DXHDGXDTWXD  26  320
        35  DTXDOTLXDDB  25  285
        36  DTXTDXHRVDX  48  205
        37  DXKWDTXDODX  45  295
        38  DTXDHXDGDLX  16  385
        39  DXTDZDXODTX  42  265
        40  DTDXTDHXTDB  35  190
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
