using System.Collections;
using System.Text.Json;

namespace Vantaro.Tests;

/// <summary>Makes records from their properties alone, so that a slip in a field table can't hide in the sample too.</summary>
internal sealed class SampleRecords
{
    private int counter;

    public static IEnumerable<Type> AllTypes => typeof(Game).Assembly.GetExportedTypes()
        .Where(type => type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IRecord<>)));

    public static string Describe(object record) => JsonSerializer.Serialize(record);

    /// <summary>A record in which no stored property holds its default, and no two numbers or texts are equal.</summary>
    public object Filled(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        var stored = type.GetProperties().Where(property => property.CanWrite && property.Name != nameof(PlayerModel.Handedness));
        foreach (var property in stored)
            property.SetValue(record, NextValue(property.PropertyType));
        return record;
    }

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
            _ => type.IsGenericType ? NextList(type) : Filled(type),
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
