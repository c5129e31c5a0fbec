namespace Ashbrand.Content.Sounds;

/// <summary>
/// A room: eight echoes of different length that feed each other and lose their highs on the way.
/// A longer tail comes from a larger room.
/// </summary>
public sealed class Room
{
    const float Brightness = .55f;
    const float SmallestSize = .8f;

    static readonly float[] echoSeconds =
    [
        .0113f,
        .0137f,
        .0149f,
        .0169f,
        .0187f,
        .0209f,
        .0231f,
        .0263f,
    ];

    readonly float[][] echoes;
    readonly float[] kept;
    readonly float[] heard;
    readonly int[] places;

    /// <summary>`tail`: seconds until a thousandth of the echo is left.</summary>
    public Room(float tail)
    {
        float size = SmallestSize + tail;
        echoes = echoSeconds.Select(seconds => new float[Clip.SamplesIn(seconds * size)]).ToArray();
        kept = echoes
            .Select(echo => MathF.Pow(Envelope.FactorPerSample(tail), echo.Length))
            .ToArray();
        heard = new float[echoes.Length];
        places = new int[echoes.Length];
    }

    public float Next(float input)
    {
        float sum = 0;
        for (int line = 0; line < echoes.Length; line++)
        {
            float returning = echoes[line][places[line]] * kept[line];
            heard[line] += (returning - heard[line]) * Brightness;
            sum += heard[line];
        }

        float shared = sum * 2 / echoes.Length;
        for (int line = 0; line < echoes.Length; line++)
        {
            var echo = echoes[line];
            echo[places[line]] = input + heard[line] - shared;
            places[line] = places[line] + 1 < echo.Length ? places[line] + 1 : 0;
        }

        return shared;
    }
}
