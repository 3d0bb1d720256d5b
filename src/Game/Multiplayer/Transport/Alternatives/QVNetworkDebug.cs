/*
 * Keeps a message as a list of ints and hands it back to the same object. BeginWrite, the Add
 * calls and Send fill it; BeginRead and the Get calls then take it apart in the same order. Floats
 * travel as their bit patterns, so they come back exactly.
 */
namespace Vantaro;

/// <summary>A loopback for numbers: the last message that was sent can be read, beginning with its sequence number and its type.</summary>
public sealed class QVNetworkDebug(Game game) : QVNetwork(game)
{
    private readonly List<int> written = [];
    private int[] received = [];
    private int readPosition;

    public override void BeginWrite(QVNetworkMessageType messageType)
    {
        written.Clear();
        AddInt(NextIndex());
        AddInt((int)messageType);
    }

    public override void AddInt(int value)
    {
        // The sequence number and type count towards this limit too.
        if (written.Count == QVNetworkFramed.BufferSize / sizeof(int))
            throw new OverflowException($"A message can't be longer than {QVNetworkFramed.BufferSize} bytes.");
        written.Add(value);
    }

    public override void AddFloat(float value) => AddInt(BitConverter.SingleToInt32Bits(value));
    /// <summary>
    /// Copied, so the next BeginWrite can't clear what is being read.
    /// </summary>
    public override void Send(bool reliable, byte channel) => received = [.. written];
    public override void BeginRead() => readPosition = 0;
    public override int GetInt()
        => readPosition < received.Length ? received[readPosition++] : throw new BadFrameException("it is too short");
    public override float GetFloat() => BitConverter.Int32BitsToSingle(GetInt());
}
