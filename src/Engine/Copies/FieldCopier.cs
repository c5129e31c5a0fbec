/*
 * Emits IL at run time from the fields that `CopyRule` lists. `RecordRule` keeps the filler for
 * its class and runs it between the `ICopyAware` hooks, while `Items` holds one for each struct
 * type. In both, a field whose type may change passes through `CopyWork.Map`; any other field of a
 * class is stored just as it was read.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Ashbrand.Engine;

/// <summary>
/// Compiles code that copies the public fields of a type. A level copies hundreds of small trees, and
/// reading fields by reflection would take ten times as long.
/// </summary>
static class FieldCopier
{
    public delegate void Fill(object original, object copy, CopyWork work);

    public delegate void Map<T>(ref T value, CopyWork work);

    /// <summary>
    /// Left open here and closed over each field's type when code is emitted. `Single` throws
    /// unless exactly one public generic method has this name.
    /// </summary>
    static readonly MethodInfo mapValue = typeof(CopyWork)
        .GetMethods()
        .Single(method => method is { Name: nameof(CopyWork.Map), IsGenericMethod: true });

    /// <summary>
    /// Compiles anew on each call, so the caller keeps the result. Both objects must be of this
    /// type, or the casts throw.
    /// </summary>
    public static Fill OfClass(Type type)
    {
        var method = New(typeof(object), typeof(object), typeof(CopyWork));
        var code = method.GetILGenerator();
        var original = Cast(code, OpCodes.Ldarg_0, type);
        var copy = Cast(code, OpCodes.Ldarg_1, type);
        foreach (var field in CopyRule.FieldsOf(type))
        {
            bool mayChange = CopyRule.MayChange(field.FieldType);
            // Pushed first, because `Stfld` takes its target from beneath the value. With mapping
            // the stack holds copy, work, value, and the call turns the last two into one result.
            code.Emit(OpCodes.Ldloc, copy);
            if (mayChange)
                code.Emit(OpCodes.Ldarg_2);
            code.Emit(OpCodes.Ldloc, original);
            code.Emit(OpCodes.Ldfld, field);
            if (mayChange)
                code.Emit(OpCodes.Call, mapValue.MakeGenericMethod(field.FieldType));
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Fill>();
    }

    /// <summary>A struct is copied as a whole already; only what it refers to is exchanged.</summary>
    public static Map<T> OfStruct<T>()
    {
        var method = New(typeof(T).MakeByRefType(), typeof(CopyWork));
        var code = method.GetILGenerator();
        foreach (var field in CopyRule.FieldsOf(typeof(T)))
        {
            if (!CopyRule.MayChange(field.FieldType))
                continue;
            // The address is pushed twice: `Ldfld` uses up the upper one, `Stfld` the lower, which
            // changes the caller's struct in place.
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldfld, field);
            code.Emit(OpCodes.Call, mapValue.MakeGenericMethod(field.FieldType));
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Map<T>>();
    }

    static DynamicMethod New(params Type[] arguments) =>
        new(
            "CopyFields",
            typeof(void),
            arguments,
            typeof(FieldCopier).Module,
            skipVisibility: true
        );

    static LocalBuilder Cast(ILGenerator code, OpCode argument, Type type)
    {
        var typed = code.DeclareLocal(type);
        code.Emit(argument);
        code.Emit(OpCodes.Castclass, type);
        code.Emit(OpCodes.Stloc, typed);
        return typed;
    }
}

/// <summary>What a copy does with values of one type.</summary>
static class Items<T>
{
    public static readonly bool MayChange = CopyRule.MayChange(typeof(T));

    /// <summary>
    /// Must stay below `MayChange`: static initialisers run in textual order, and an unset false
    /// would leave structs unmapped.
    /// </summary>
    public static readonly FieldCopier.Map<T> MapFields =
        MayChange && typeof(T).IsValueType
            ? FieldCopier.OfStruct<T>()
            : (ref T _, CopyWork _) => { };
}
