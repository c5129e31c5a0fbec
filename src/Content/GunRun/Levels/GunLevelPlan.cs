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
        11  DTXDOTDXTDX  14  235
        12  TDXDLHXDTDX  10  300
        13  DTXDTDOXDTX  10  255
        14  DXHDTXDTWXD  10  285
        15  DTXDOTLXDDB  10  260
        16  DTXTDXHDTDX  14  255
        17  DXTWDTXDODX  15  270
        18  DTXDHXDTDLX  8   305
        19  DXTDTDXODTX  18  245
        20  DTDXTDHXTDB  16  205
        21  DTXDOTDXTDX  19  215
        22  TDXDLHXDTDX  14  295
        23  DTXDTDOXDTX  15  235
        24  DXHDTXDTWXD  14  275
        25  DTXDOTLXDDB  13  245
        26  DTXTDXHDTDX  18  245
        27  DXTWDTXDODX  23  250
        28  DTXDHXDTDLX  12  290
        29  DXTDTDXODTX  22  230
        30  DTDXTDHXTDB  19  190
        31  DTXDOTDXTDX  34  230
        32  TDXDLHXDTDX  27  360
        33  DTXDTDOXDTX  31  255
        34  DXHDTXDTWXD  29  315
        35  DTXDOTLXDDB  25  290
        36  DTXTDXHDTDX  31  280
        37  DXTWDTXDODX  46  280
        38  DTXDHXDTDLX  22  350
        39  DXTDTDXODTX  44  255
        40  DTDXTDHXTDB  34  190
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
