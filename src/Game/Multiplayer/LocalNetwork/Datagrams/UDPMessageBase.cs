using System.Net;
using System.Text;

namespace Vantaro;

public readonly record struct QVIPEndPoint(IPAddress Address, int Port)
{
    public override string ToString() => $"{Address}:{Port}";
}

/// <summary>One datagram of the local network: a header, then the body of its type. Numbers are little-endian.</summary>
public class UDPMessageBase
{
    private const int Version = 0;

    /// <summary>The numbers are on the wire.</summary>
    public enum MessageType
    {
        ServerDiscoveryMessage,
        ServerIntroductionMessage,
        ServerReject,
        HeartbeatMessage,
        RequestConnection,
        ConnectionReject,
        ControllerDataMessage,
    }

    public MessageType Type { get; protected set; }

    /// <summary>The connection that it is for, and the one that it comes from; 0 for none.</summary>
    public int ReceiverId { get; set; }

    public int SenderId { get; set; }

    /// <summary>The name of the sending application.</summary>
    public string App { get; set; } = "";

    /// <summary>Where a received message came from.</summary>
    public QVIPEndPoint Sender { get; private set; }

    /// <summary>The whole of a received datagram.</summary>
    public byte[] Data { get; private set; } = [];

    private static UTF8Encoding StrictText => new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <exception cref="InvalidDataException">The bytes are no such message.</exception>
    public static T DeserializeFromBytes<T>(byte[] bytes, QVIPEndPoint sender) where T : UDPMessageBase, new()
    {
        var message = new T { Sender = sender, Data = bytes };
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bytes), StrictText);
            message.Deserialize(reader);
            return message;
        }
        catch (Exception failure) when (failure is IOException or FormatException or DecoderFallbackException)
        {
            throw new InvalidDataException($"No {typeof(T).Name} from {sender}: {failure.Message}");
        }
    }

    /// <summary>Reads a received message again, with its body.</summary>
    public T GetMessage<T>() where T : UDPMessageBase, new() => DeserializeFromBytes<T>(Data, Sender);

    public byte[] SerializeToBytes()
    {
        var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(bytes))
            Serialize(writer);
        return bytes.ToArray();
    }

    protected virtual void Serialize(BinaryWriter writer)
    {
        writer.Write((int)Type);
        writer.Write(Version);
        writer.Write(ReceiverId);
        writer.Write(SenderId);
        writer.Write(App);
    }

    protected virtual void Deserialize(BinaryReader reader)
    {
        Type = (MessageType)reader.ReadInt32();
        reader.ReadInt32(); // any version will do
        ReceiverId = reader.ReadInt32();
        SenderId = reader.ReadInt32();
        App = reader.ReadString();
    }
}

public sealed class DiscoveryMessage : UDPMessageBase
{
    public DiscoveryMessage() => Type = MessageType.ServerDiscoveryMessage;
}

public sealed class IntroductionMessage : UDPMessageBase
{
    public IntroductionMessage() => Type = MessageType.ServerIntroductionMessage;
}

public sealed class RequestConnectionMessage : UDPMessageBase
{
    public RequestConnectionMessage() => Type = MessageType.RequestConnection;
}

public sealed class RejectConnectionMessage : UDPMessageBase
{
    public RejectConnectionMessage() => Type = MessageType.ConnectionReject;
}

public sealed class HeartbeatMessage : UDPMessageBase
{
    /// <summary>Its whole body, which nobody heeds.</summary>
    private const bool TryEstablishConnection = false;

    public HeartbeatMessage() => Type = MessageType.HeartbeatMessage;

    protected override void Serialize(BinaryWriter writer)
    {
        base.Serialize(writer);
        writer.Write(TryEstablishConnection);
    }

    protected override void Deserialize(BinaryReader reader)
    {
        base.Deserialize(reader);
        reader.ReadBoolean();
    }
}
