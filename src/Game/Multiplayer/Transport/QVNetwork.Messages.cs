namespace Vantaro;

/// <summary>Reads the fields of one message, and acts on them. It must read all that it needs before it changes anything.</summary>
public interface QVNetworkDeserializer
{
    void Deserialize(QVNetworkMessageType type, QVNetwork network);
}

/// <summary>The other device has sent what no game of ours would. The poll drops that frame and goes on.</summary>
public sealed class BadFrameException(string why) : Exception(why)
{
    public static void ThrowUnless(bool isSound, string why)
    {
        if (!isSound)
            throw new BadFrameException(why);
    }
}

// A sender calls BeginWrite, one Add for each field, EndWrite and Send. A receiver polls, and its deserializer calls the Gets.
public abstract partial class QVNetwork
{
    public const int ProtocolVersion = 4;

    private int index;

    public enum OnOverflow { DeleteAllUnread, DismissNewMessage }

    /// <summary>Raised for each frame, when it has been stored.</summary>
    public event Action<QVNetwork>? OnMessageReceived;

    public QVNetworkMessageType CurMessageType { get; protected set; }
    public int CurMessageProtocolVersion { get; protected set; }

    public int NextIndex() => index++;

    public virtual void BeginWrite(QVNetworkMessageType messageType) { }
    public virtual void AddInt(int value) { }
    public virtual void AddFloat(float value) { }
    public virtual void AddBool(bool value) { }

    /// <summary>A missing text is written as the empty one.</summary>
    public virtual void AddString(string? value) { }

    public void AddVector3(Vector3 value) => AddFloats(value.X, value.Y, value.Z);
    public void AddQuaternion(Quaternion value) => AddFloats(value.X, value.Y, value.Z, value.W);
    public void AddFloatRange(FloatRange value) => AddFloats(value.Min, value.Max);

    public void AddFloats(params ReadOnlySpan<float> values)
    {
        foreach (var value in values)
            AddFloat(value);
    }

    public virtual void EndWrite() { }
    public virtual void Send(bool reliable, byte channel) { }

    /// <summary>Sends a message that has no fields.</summary>
    public void Send(QVNetworkMessageType type, bool reliable = true, byte channel = 0)
    {
        BeginWrite(type);
        EndWriteAndSend(reliable, channel);
    }

    public void EndWriteAndSend(bool reliable = true, byte channel = 0)
    {
        EndWrite();
        Send(reliable, channel);
    }

    public virtual void BeginRead() { }
    public virtual int GetInt() => 0;
    public virtual float GetFloat() => 0;
    public virtual bool GetBool() => false;
    public virtual string GetString() => "";
    public Vector3 GetVector3() => new(GetFloat(), GetFloat(), GetFloat());
    public Quaternion GetQuaternion() => new(GetFloat(), GetFloat(), GetFloat(), GetFloat());
    public FloatRange GetFloatRange() => new(GetFloat(), GetFloat());
    public virtual void EndRead() { }

    public virtual void ClearBuffers() { }
    public virtual void SetOnOverflow(OnOverflow policy) { }
    public virtual bool HasData() => false;

    /// <summary>Reads one frame at most, and tells whether more are waiting.</summary>
    public bool PollMessage(QVNetworkDeserializer deserializer)
    {
        if (!HasData())
            return false;
        BeginRead();
        try
        {
            deserializer.Deserialize(CurMessageType, this);
        }
        catch (BadFrameException fault)
        {
            Game.Log.Warning($"A message {CurMessageType} was dropped: {fault.Message}");
        }
        finally
        {
            EndRead();
        }
        return HasData();
    }

    protected void CallOnMessageReceived() => OnMessageReceived?.Invoke(this);
}
