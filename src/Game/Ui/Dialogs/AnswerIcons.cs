namespace Vantaro;

/// <summary>The icons of the dialogs' Chinese answers, by which a player who can't read them tells them apart.</summary>
public static class AnswerIcons
{
    /// <summary>Empty for an answer that needs none.</summary>
    public static string For(string? answer) => answer switch
    {
        "是" or "好" => "check",
        "否" or "不了" or "取消" => "close",
        "购买" => "bag",
        "获取资金" => "coin",
        "还原" or "恢复" => "undo",
        "离开" or "菜单" => "exit",
        "立即开始" or "开始训练" => "play",
        "即刻训练" => "target",
        _ => "",
    };
}
