using System.Globalization;

namespace Ashbrand.Content;

/// <summary>
/// A row of a table that is written as text, read by the names of the columns in the first line. "-" stands
/// for nothing. Whoever writes a wrong word hears which one it is.
/// </summary>
public sealed class TableRow
{
    readonly Dictionary<string, string> cells;

    TableRow(string[] columns, string[] cells)
    {
        Name = cells[0];
        this.cells = columns.Zip(cells).ToDictionary();
        if (cells.Length != columns.Length)
            throw new FormatException(
                $"{Name} has {cells.Length} words for {columns.Length} columns."
            );
    }

    /// <summary>At least `gap` stands between two columns.</summary>
    public static IEnumerable<TableRow> Read(string table, string gap)
    {
        const StringSplitOptions Bare =
            StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        var rows = table.Split('\n', Bare).Select(line => line.Split(gap, Bare)).ToList();
        return rows.Skip(1).Select(cells => new TableRow(rows[0], cells));
    }

    /// <summary>The first column.</summary>
    public string Name { get; }

    public int Whole(string column) => One(column, ToWhole);

    public T One<T>(string column, Func<string, T> read) => Understand(column, cells[column], read);

    /// <summary>Words with commas between them.</summary>
    public T[] Each<T>(string column, Func<string, T> read)
    {
        string cell = cells[column];
        return cell == "-"
            ? []
            : [.. cell.Split(',').Select(word => Understand(column, word, read))];
    }

    T Understand<T>(string column, string word, Func<string, T> read)
    {
        try
        {
            return read(word);
        }
        catch (Exception failure)
        {
            throw new FormatException($"{Name}: \"{word}\" is no word for \"{column}\".", failure);
        }
    }

    public static int ToWhole(string word) => int.Parse(word, CultureInfo.InvariantCulture);
}
