using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Vantaro.Tests;

/// <summary>Makes records from their properties alone, so that a slip in a field table can't hide in the sample too.</summary>
internal sealed class SampleRecords
{
    private int counter;
    private bool fillsNested = true;

    public static IEnumerable<Type> AllTypes => typeof(PlayerModel).Assembly.GetExportedTypes()
        .Where(type => type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IRecord<>)));

    public static string Describe(object record) => JsonSerializer.Serialize(record);

    /// <summary>A record in which no stored property holds its default, and no two numbers or texts are equal.</summary>
    public object Filled(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var property in Stored(type))
            property.SetValue(record, NextValue(property.PropertyType));
        return record;
    }

    /// <summary>A line for each property: the bytes of a record in which only that one is filled. So no two flags swap unseen.</summary>
    public static IEnumerable<string> BytesOfEachField(Type type) => Stored(type).Select(property =>
    {
        var record = Activator.CreateInstance(type)!;
        property.SetValue(record, new SampleRecords { fillsNested = false }.NextValue(property.PropertyType));
        return $"{type.FullName![(type.Namespace!.Length + 1)..]}.{property.Name} {Convert.ToHexString(ProtoSerializer.Serialize(record))}";
    });

    private static IEnumerable<PropertyInfo> Stored(Type type)
        => type.GetProperties().Where(property => property.CanWrite && property.Name != nameof(PlayerModel.Handedness));

    private object NextValue(Type type)
    {
        counter++;
        return Type.GetTypeCode(type) switch
        {
            _ when type.IsEnum => Enum.ToObject(type, 1),
            TypeCode.Boolean => true,
            TypeCode.Int32 => counter % 2 == 0 ? counter * 1000 : -counter,
            TypeCode.Int64 => long.MaxValue - counter,
            TypeCode.Single => counter + 0.25f,
            TypeCode.String => $"球 {counter}",
            _ when type.IsGenericType => NextList(type),
            _ => fillsNested ? Filled(type) : Activator.CreateInstance(type)!,
        };
    }

    private IList NextList(Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        list.Add(NextValue(type.GenericTypeArguments[0]));
        list.Add(NextValue(type.GenericTypeArguments[0]));
        return list;
    }
}
