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
        1   PTTPTPTTPT   10  175
        2   TPTPTTPHPT   8   190
        3   PTHDUVDTPH   7   220
        4   TDTDXHPTPT   6   205
        5   DTXDTPHTDB   8   175
        6   DTDXTPOTDT   7   185
        7   TDXTDTHDXPT  11  200
        8   DTDOXTDTLTT  8   155
        9   DXTDUVDXTDT  10  180
        10  DTDXTDHXTDB  11  160
        11  DTXDORVXTSX  19  165
        12  TDXALHXDZSX  12  220
        13  DKXSTIOXDTX  27  180
        14  DXHSGXDTWXD  10  220
        15  DTXSOTLXADB  12  175
        16  DTXTAXHUVSX  38  145
        17  DXKWSTXDODX  12  225
        18  DTXIHXSGDLX  15  225
        19  DXTSZDXODTX  16  200
        20  DTSXAIHXTDB  38  130
        21  DTXDORVXTSX  30  155
        22  TDXILHXAZSX  28  180
        23  SKXATDIXDTX  22  210
        24  DXHSGXDTWXD  17  205
        25  DTXIOTLXSDB  22  170
        26  DTXTIXHUVSX  48  165
        27  DXKWSTXIODX  33  200
        28  DTXAHXIGSLX  21  190
        29  DXTIZSXODTX  43  170
        30  DTSXAIHXTDB  48  125
        31  STXDIRVXATX  44  180
        32  TSXILHXDZAX  40  185
        33  SKXATDIXOTX  45  195
        34  DXHSGXITWXD  33  200
        35  STXIOTLXADB  30  200
        36  STXIDXHUVDX  39  185
        37  SKXWIXTXODX  49  215
        38  DTXSHXDGILX  18  205
        39  STXTXZIXODT  45  170
        40  STDXITHXTAB  45  135
        41  ISXTXRVXATX  48  195
        42  TSDILXHXDZX  20  180
        43  SKXATXIXDTX  49  195
        44  SXIDGXITXWX  45  205
        45  STXIOXLXADB  36  210
        46  STXIDXHUVXA  43  210
        47  SKXWIXTXOXD  45  215
        48  ISTAHXDGXLX  26  215
        49  STXTXZIXOTX  40  160
        50  STXITHXTAXB  48  175
        51  ISXOXRVXATX  49  275
        52  TXSXILDHXZX  50  270
        53  SKXAXIXTXDX  50  270
        54  SXIXGXITXWX  40  325
        55  SXIXOTLXADB  49  275
        56  STXTXIXHUVX  45  260
        57  SKXWXIXTXOX  45  240
        58  ISXTXHXDXLX  50  275
        59  STXSXZIDOXT  48  175
        60  SXIXTHXTXAB  45  260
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
