/*
 * Searches the assemblies behind a handful of known types by reflection and fails with the name of
 * any static field whose value or content could change.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Vantaro.Tests;

public sealed class StaticStateTests
{
    [Fact]
    public void No_static_field_can_change()
    {
        var fields = new[] { typeof(App), typeof(PlayerModel), typeof(Game), typeof(Bench), typeof(Server.GameServer) }
            .SelectMany(type => type.Assembly.GetTypes())
            .Where(type => !IsGenerated(type))
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic));

        Assert.Empty(fields.Where(CanChange).Select(field => $"{field.DeclaringType}.{field.Name}"));
    }

    private static bool IsGenerated(Type type)
        => type.IsDefined(typeof(CompilerGeneratedAttribute)) || type.Name.StartsWith('<')
            || type.DeclaringType is { } outer && IsGenerated(outer);

    /// <summary>
    /// Constants pass. A readonly field still counts as changeable if its type can be altered in
    /// place: a readonly int[] or List&lt;int&gt; is caught, an IReadOnlyList&lt;int&gt; is not.
    /// </summary>
    private static bool CanChange(FieldInfo field) => !field.IsLiteral && (!field.IsInitOnly || IsMutable(field.FieldType));

    private static bool IsMutable(Type type) => type.IsArray || type == typeof(Random) || type == typeof(StringBuilder)
        || type is { IsInterface: false, Namespace: "System.Collections.Generic" or "System.Collections.Concurrent" }
            && type.IsAssignableTo(typeof(IEnumerable));
}
