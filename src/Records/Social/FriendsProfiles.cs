/*
 * Holds the reply that lists the player and the friends, each with a picture and the files they
 * share. GetCareerScore turns one of a friend's shared files into a score record. Names and ids
 * may be null.
 */
namespace Vantaro.Records;

/// <summary>The player's own profile and those of the friends who play.</summary>
public sealed class FriendsProfiles : ExtensibleRecord, IRecord<FriendsProfiles>
{
    public string? MyId { get; set; }
    public string? MyName { get; set; }
    public Picture? MyPicture { get; set; }
    public List<FriendProfileData> Profiles { get; init; } = [];

    public static FieldList<FriendsProfiles> Fields => new()
    {
        { 1, r => r.MyId, (r, v) => r.MyId = v },
        { 2, r => r.MyName, (r, v) => r.MyName = v },
        { 3, r => r.MyPicture, (r, v) => r.MyPicture = v },
        { 4, r => r.Profiles },
    };

    public sealed class FriendProfileData : ExtensibleRecord, IRecord<FriendProfileData>
    {
        public string? Id { get; set; }
        public string? Name { get; set; }
        public Picture? Picture { get; set; }
        /// <summary>
        /// The same file type as in a cloud save, with a key and Base64 data.
        /// </summary>
        public List<CloudSyncData.CloudSyncFile> Files { get; init; } = [];

        public static FieldList<FriendProfileData> Fields => new()
        {
            { 1, r => r.Id, (r, v) => r.Id = v },
            { 2, r => r.Name, (r, v) => r.Name = v },
            { 3, r => r.Picture, (r, v) => r.Picture = v },
            { 4, r => r.Files },
        };

        /// <summary>The friend's stars; none when the shared file is missing or can't be read.</summary>
        public CareerScoreDAO GetCareerScore(string fileKey)
        {
            // The first file with the key wins. When there is none, data is null and still goes
            // through TryRead.
            var data = Files.Find(file => file.Key == fileKey)?.Data;
            // A failed read gives a new, empty score and not null, so a caller can't tell a friend
            // without stars from one whose file is damaged.
            return Base64Records.TryRead<CareerScoreDAO>(data, out var score) ? score : new();
        }
    }

    public sealed class Picture : ExtensibleRecord, IRecord<Picture>
    {
        public PictureData? Data { get; set; }

        public static FieldList<Picture> Fields => new()
        {
            { 1, r => r.Data, (r, v) => r.Data = v },
        };
    }

    public sealed class PictureData : ExtensibleRecord, IRecord<PictureData>
    {
        public bool IsSilhouette { get; set; }
        public string? Url { get; set; }

        /// <summary>
        /// Written.Always has IsSilhouette written even when it is false; Url has no such mark.
        /// </summary>
        public static FieldList<PictureData> Fields => new()
        {
            { 1, r => r.IsSilhouette, (r, v) => r.IsSilhouette = v, Written.Always },
            { 2, r => r.Url, (r, v) => r.Url = v },
        };
    }
}
