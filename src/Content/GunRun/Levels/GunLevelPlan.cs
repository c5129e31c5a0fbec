using System.Globalization;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// One level in short: a letter for each stretch of its road (`GunStretches` says what they hold), the
/// number on its plain gates, and the money of one unit of reward.
/// </summary>
public sealed record GunLevelPlan(int Number, string Stretches, int Gate, int Unit)
{
    /// <summary>Levels after these come again and again.</summary>
    public const int Designed = 50;

    /// <summary>
    /// The numbers were searched by playing: to the thirtieth level an unchanged gun comes a little further on each,
    /// and on all it earns the same. Who changes a stretch searches them anew: `GunLevels fit` of the tools.
    /// </summary>
    const string Table = """
        1   PTTPTPTTPT   6   175
        2   TPTPTTPHPT   8   185
        3   PTHDUVDTPH   4   205
        4   TDTDXHPTPT   6   210
        5   DTXDTPHTDB   6   180
        6   DTDXTPOTDT   7   180
        7   TDXTDTHDXPT  7   190
        8   DTDOXTDTLTT  6   150
        9   DXTDUVDXTDT  6   180
        10  DTDXTDHXTDB  7   160
        11  DTXDORVXTSX  14  185
        12  TDXALHXDZSX  12  225
        13  DKXSTIOXDTX  15  205
        14  DXHSGXDTWXD  5   225
        15  DTXSOTLXADB  12  185
        16  DTXTAXHUVSX  38  165
        17  DXKWSTXDODX  10  220
        18  DTXIHXSGDLX  11  250
        19  DXTSZDXODTX  11  205
        20  DTSXAIHXTDB  26  155
        21  DTXDORVXTSX  30  175
        22  TDXILHXAZSX  20  210
        23  SKXATDIXDTX  20  210
        24  DXHSGXDTWXD  13  215
        25  DTXIOTLXSDB  16  175
        26  DTXTIXHUVSX  40  175
        27  DXKWSTXIODX  35  210
        28  DTXAHXIGSLX  20  225
        29  DXTIZSXODTX  32  180
        30  DTSXAIHXTDB  39  155
        31  STXDIRVXATX  40  205
        32  TSXILHXDZAX  37  230
        33  SKXATDIXOTX  37  205
        34  DXHSGXITWXD  31  220
        35  STXIOTLXADB  33  205
        36  STXIDXHUVDX  40  220
        37  SKXWIXTXODX  40  225
        38  DTXSHXDGILX  16  225
        39  STXTXZIXODT  39  215
        40  STDXITHXTAB  39  150
        41  ISXTXRVXATX  40  225
        42  TSDILXHXDZX  16  185
        43  SKXATXIXDTX  39  225
        44  SXIDGXITXWX  40  245
        45  STXIOXLXADB  37  205
        46  STXIDXHUVXA  40  220
        47  SKXWIXTXOXD  40  245
        48  ISTAHXDGXLX  22  240
        49  STXTXZIXOTX  40  195
        50  STXITHXTAXB  39  220
        51  ISXOXRVXATX  40  335
        52  TXSXILDHXZX  40  275
        53  SKXAXIXTXDX  39  255
        54  SXIXGXITXWX  31  350
        55  SXIXOTLXADB  39  295
        56  STXTXIXHUVX  40  305
        57  SKXWXIXTXOX  40  280
        58  ISXTXHXDXLX  40  315
        59  STXSXZIDOXT  40  210
        60  SXIXTHXTXAB  39  260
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
