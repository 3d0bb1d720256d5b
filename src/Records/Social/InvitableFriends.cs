/*
 * Holds the list of friends to choose from, each with an id, a name and a picture. The picture
 * types are nested here and are separate from those of FriendsProfiles, though they have the same
 * shape.
 */
namespace Vantaro.Records;

/// <summary>The friends who can be invited or sent a gift.</summary>
public sealed class InvitableFriends : ExtensibleRecord, IRecord<InvitableFriends>
{
    public List<InvitableFriend> Data { get; init; } = [];

    public static FieldList<InvitableFriends> Fields => new()
    {
        { 1, r => r.Data },
    };

    public sealed class InvitableFriend : ExtensibleRecord, IRecord<InvitableFriend>
    {
        public string? Id { get; set; }
        public string? Name { get; set; }
        public Picture? Picture { get; set; }

        public static FieldList<InvitableFriend> Fields => new()
        {
            { 1, r => r.Id, (r, v) => r.Id = v },
            { 2, r => r.Name, (r, v) => r.Name = v },
            { 3, r => r.Picture, (r, v) => r.Picture = v },
        };
    }

    /// <summary>
    /// Data may be null, so check it before asking for the address.
    /// </summary>
    public sealed class Picture : ExtensibleRecord, IRecord<Picture>
    {
        public PictureData? Data { get; set; }

        public static FieldList<Picture> Fields => new()
        {
            { 1, r => r.Data, (r, v) => r.Data = v },
        };
    }

    /// <summary>
    /// A change to this layout doesn't reach FriendsProfiles.PictureData: where both replies
    /// change, both classes must.
    /// </summary>
    public sealed class PictureData : ExtensibleRecord, IRecord<PictureData>
    {
        public bool IsSilhouette { get; set; }
        public string? Url { get; set; }

        /// <summary>
        /// As in FriendsProfiles, a false IsSilhouette is written out too.
        /// </summary>
        public static FieldList<PictureData> Fields => new()
        {
            { 1, r => r.IsSilhouette, (r, v) => r.IsSilhouette = v, Written.Always },
            { 2, r => r.Url, (r, v) => r.Url = v },
        };
    }
}
