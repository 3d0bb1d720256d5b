/*
 * Replaces UDP sockets with queues in memory. Machine returns a bind function for one address;
 * sockets bound through it stand in a shared list, and Send goes through Carry, which puts the
 * datagram straight into the queue of each socket it is meant for. There it waits until TryReceive
 * fetches it, in the order of sending.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net;

namespace Vantaro.Workbench;

/// <summary>A local network in memory. What is sent has arrived at once, or is lost when nobody listens.</summary>
public sealed class StagedDatagrams
{
    private readonly List<Socket> sockets = [];

    /// <summary>A machine on this network, by the last number of its address.</summary>
    public BindDatagramSocket Machine(byte number) => port =>
    {
        var place = new IPEndPoint(new IPAddress([192, 168, 1, number]), port);
        // An address and port can be held once; a second bind gets null until the first socket is
        // disposed.
        if (sockets.Exists(socket => socket.Place.Equals(place)))
            return null;
        sockets.Add(new(this, place));
        return sockets[^1];
    };

    private void Carry(byte[] datagram, IPEndPoint from, IPEndPoint to)
    {
        foreach (var socket in sockets.Where(socket => socket.Place.Port == to.Port))
        {
            var isSameMachine = socket.Place.Address.Equals(from.Address);
            // A broadcast reaches every socket on that port, the sender's own included. A loopback
            // address stays within the machine. The receivers share one array, so none of them may
            // change it.
            if (to.Address.Equals(IPAddress.Broadcast) || to.Equals(socket.Place) || (isSameMachine && IPAddress.IsLoopback(to.Address)))
                socket.Arrived.Enqueue((datagram, isSameMachine ? new(IPAddress.Loopback, from.Port) : from));
        }
    }

    private sealed class Socket(StagedDatagrams network, IPEndPoint place) : IDatagramSocket
    {
        public IPEndPoint Place => place;
        public Queue<(byte[] Datagram, IPEndPoint Source)> Arrived { get; } = [];

        public void Send(byte[] datagram, IPEndPoint destination) => network.Carry(datagram, place, destination);

        public bool TryReceive([NotNullWhen(true)] out byte[]? datagram, [NotNullWhen(true)] out IPEndPoint? source)
        {
            // Doesn't wait: an empty queue gives false and leaves both results null.
            var hasArrived = Arrived.TryDequeue(out var next);
            (datagram, source) = next;
            return hasArrived;
        }

        /// <summary>
        /// Frees the address for a new bind; what is sent to it from now on is lost.
        /// </summary>
        public void Dispose() => network.sockets.Remove(this);
    }
}
