using System.Reflection;

namespace Ashbrand.Engine;

/// <summary>
/// Copies the public fields of one class; everything else starts as its constructor leaves it.
/// </summary>
sealed class RecordRule(Type type) : CopyRule
{
    static readonly Func<object, object> clone = typeof(object)
        .GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();

    readonly bool hasConstructor =
        type.GetConstructor(
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic,
            []
        ) != null;

    FieldCopier.Fill? fill;

    /// <summary>Components and data assets always have this rule.</summary>
    public static RecordRule For(object original) => (RecordRule)Of(original.GetType())!;

    /// <summary>What can't begin empty begins as its original.</summary>
    public object Make(object original) =>
        hasConstructor ? Activator.CreateInstance(type, nonPublic: true)! : clone(original);

    public override object Copy(object original, CopyWork work)
    {
        object copy = Make(original);
        // Noted before the fields are copied: they may lead back here.
        work.Note(original, copy);
        Fill(original, copy, work);
        return copy;
    }

    public void Fill(object original, object copy, CopyWork work)
    {
        fill ??= FieldCopier.OfClass(type);
        var aware = original as ICopyAware;
        if (aware != null)
            Loop.Guard(aware.BeforeCopy, $"{type.Name}, before a copy");
        fill(original, copy, work);
        if (aware != null)
            Loop.Guard(((ICopyAware)copy).AfterCopy, $"{type.Name}, after a copy");
    }
}
